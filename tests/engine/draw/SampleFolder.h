#pragma once
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/draw/Models.h"

// Files in a folder of their own, the models and clips among them, and what the log says of them.
struct SampleFolder : LogListener {
    SampleFolder();
    ~SampleFolder();
    void write(const std::string& name, const std::string& bytes);  // "art/models/sample.glb"
    void logged(LogLevel level, const std::string& text) override;

    const std::string folder;
    Files files{{folder + "/content", folder + "/art", folder + "/data"}};
    Models models;
    Logging logging;
    std::vector<std::string> warnings;
};
