#pragma once
#include <string>
#include <vector>

// A bundle: several named files in one. `scripts/pack_archive.py FOLDER FILE` makes one.
// open() checks every size and hash first, so what can be read is whole; names can't lead out of a folder.
class Archive {
public:
    bool open(std::string bytes, std::string& error);  // false: damaged, and the archive is empty
    bool has(std::string_view name) const;
    std::string_view file(std::string_view name) const;             // valid while the archive lives; empty when missing
    const std::vector<std::string>& names() const { return list; }  // sorted
private:
    struct Part {
        std::size_t from, size;
    };
    std::string content;
    std::vector<std::string> list;
    std::vector<Part> parts;  // of the names, in their order
};
