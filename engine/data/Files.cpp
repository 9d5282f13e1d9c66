/*
 * Turns names such as "files/a.txt" into paths on disk and does the reading, writing, moving,
 * removing and listing behind them. Each operation first passes its name through path(), which
 * answers with an empty string for a refused name; the operation then gives up. File system calls
 * take an error code, so that a failing disk leads to a result and not to an exception.
 */
#include "engine/data/Files.h"
#include "engine/base/Logging.h"
#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <memory>

namespace fs = std::filesystem;
static constexpr std::uintmax_t LARGEST = 512 << 20;  // bytes; no file of this game is larger
static constexpr const char* UNFINISHED = ".part";    // appended to a file's name while it is being written

// Collects the parts behind the top folder in `clean`, each with a slash before it: "cache//a/./b"
// gives the top "cache" and the rest "/a/b", so the result is the data folder followed by
// "/cache/a/b".
std::string Files::path(std::string_view name, bool forWriting) const {
    std::string clean;
    std::string_view top;
    // A zero byte would cut the path short where it is handed on as a C string.
    bool good = name.find('\0') == name.npos;
    for (std::string_view part : Parts(name, '/')) {
        if (part.empty() || part == ".")
            continue;
        good = good && part != "..";
        if (top.empty())
            top = part;
        else
            (clean += '/') += part;
    }
    // The first part must be one of the five known folders. An empty name has no first part and is
    // refused, too.
    const bool authored = top == "content" || top == "art";
    good = good && (authored ? !forWriting : top == "files" || top == "cache" || top == "save");
    if (!good) {
        logWarning("\"{}\" is no name of a file that may be {}", name, forWriting ? "written" : "read");
        return {};
    }
    if (top != "art")
        return (top == "content" ? folders.content : folders.data + "/" + std::string(top)) + clean;
    std::error_code error;
    // The file in art/ goes first; if both places lack it, the path in art/ is returned.
    if (const std::string fetched = folders.data + "/files/art" + clean; !fs::exists(folders.art + clean, error) && fs::exists(fetched, error))
        return fetched;
    return folders.art + clean;
}

bool Files::exists(std::string_view name) const {
    const std::string place = path(name);
    std::error_code error;
    return !place.empty() && fs::exists(place, error);
}

bool Files::read(std::string_view name, std::string& into) const {
    into.clear();
    const std::string place = path(name);
    std::error_code error;
    // A missing file ends here without a log line, and so does a folder.
    if (place.empty() || !fs::is_regular_file(place, error))
        return false;
    const std::uintmax_t size = fs::file_size(place, error);
    std::unique_ptr<std::FILE, int (*)(std::FILE*)> file(std::fopen(place.c_str(), "rb"), std::fclose);
    if (error || !file || size > LARGEST) {
        logWarning("{} can't be read: {}", name, size > LARGEST ? "it is too large" : std::strerror(errno));
        return false;
    }
    into.resize(std::size_t(size));
    into.resize(std::fread(into.data(), 1, into.size(), file.get()));
    return into.size() == size;
}
std::string Files::text(std::string_view name) const {
    std::string text;
    read(name, text);
    return text;
}

bool Files::write(std::string_view name, std::string_view bytes) {
    // The bytes go into a side file in the same folder, so that renaming it replaces the old file
    // in one step. Until then the old one stays whole.
    const std::string place = path(name, true), side = place + UNFINISHED;
    if (place.empty())
        return false;
    std::error_code error;
    fs::create_directories(fs::path(place).parent_path(), error);
    std::FILE* file = std::fopen(side.c_str(), "wb");
    bool good = file && std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
    // Closing comes first in the condition, so that it also happens after a failed write. It can
    // fail itself, since it writes out what is still buffered.
    good = file && std::fclose(file) == 0 && good;
    if (good)
        fs::rename(side, place, error);
    if (!good || error) {
        logError("{} can't be written: {}", name, error ? error.message() : std::strerror(errno));
        // Comes after the log line because it overwrites `error`.
        fs::remove(side, error);
        return false;
    }
    return true;
}

bool Files::move(std::string_view from, std::string_view to) {
    const std::string old = path(from, true), fresh = path(to, true);
    if (old.empty() || fresh.empty())
        return false;
    std::error_code error;
    fs::create_directories(fs::path(fresh).parent_path(), error);
    fs::rename(old, fresh, error);
    if (error)
        logError("{} can't be moved to {}: {}", from, to, error.message());
    return !error;
}
bool Files::remove(std::string_view name) {
    const std::string place = path(name, true);
    std::error_code error;
    // Removing what doesn't exist is no error, so that counts as success.
    if (!place.empty())
        fs::remove_all(place, error);
    return !place.empty() && !error;
}
bool Files::makeFolder(std::string_view name) {
    const std::string place = path(name, true);
    std::error_code error;
    // create_directories returns false for a folder that is already there, hence the second
    // question.
    return !place.empty() && (fs::create_directories(place, error) || fs::is_directory(place, error));
}
std::vector<std::string> Files::list(std::string_view folder) const {
    std::vector<std::string> names;
    const std::string place = path(folder);
    std::error_code error;
    // A missing folder sets `error` and gives an empty list. Side files of unfinished writes are
    // left out.
    if (!place.empty())
        for (fs::directory_iterator entry(place, error), end; !error && entry != end; entry.increment(error))
            if (std::string name = entry->path().filename(); !name.ends_with(UNFINISHED))
                names.push_back(std::move(name));
    std::sort(names.begin(), names.end());
    return names;
}
