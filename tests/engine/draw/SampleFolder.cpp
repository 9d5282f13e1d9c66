#include "tests/engine/draw/SampleFolder.h"
#include <filesystem>
#include <fstream>
#include <unistd.h>

SampleFolder::SampleFolder() : folder(std::filesystem::temp_directory_path() / ("models" + std::to_string(getpid()))) {
    logging.least = LogLevel::Nothing;
    logging.listeners.push_back(this);
}
SampleFolder::~SampleFolder() { std::filesystem::remove_all(folder); }
void SampleFolder::write(const std::string& name, const std::string& bytes) {
    const std::filesystem::path path = folder + "/" + name;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path, std::ios::binary) << bytes;
}
void SampleFolder::logged(LogLevel level, const std::string& text) {
    if (level >= LogLevel::Warning)
        warnings.push_back(text);
}
