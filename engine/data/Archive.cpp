#include "engine/data/Archive.h"
#include "engine/base/Sha256.h"
#include "engine/base/Text.h"
#include "engine/data/Budget.h"
#include <algorithm>

static constexpr std::string_view MARK = "archive 1 ";
static constexpr std::size_t SUM = 64;

static bool isSafe(std::string_view name) {
    for (std::string_view part : Parts(name, '/'))
        if (part.empty() || part == "." || part == "..")
            return false;
    return name.find_first_of(std::string_view("\0\\:", 3)) == name.npos;
}

// Reads the size and name of each file, in their order. Returns what is wrong with the list, or nothing.
static std::string readList(std::string_view& rest, std::vector<std::pair<std::string, std::size_t>>& files) {
    for (;;) {
        const std::size_t end = rest.find('\n');
        if (end == rest.npos || files.size() == Budget::ARCHIVE_FILES)
            return "its list of files has no end";
        const std::string_view line = rest.substr(0, end);
        rest.remove_prefix(end + 1);
        if (line.empty())
            return {};
        const std::size_t blank = line.find(' ');
        const long long size = blank == line.npos ? -1 : longOf(line.substr(0, blank), -1);
        const std::string_view name = line.substr(std::min(blank, line.size() - 1) + 1);
        if (size < 0 || !isSafe(name))
            return textOf("its list of files holds \"{}\"", line.substr(0, 80));
        files.emplace_back(name, std::size_t(size));
    }
}

// The picture's size in pixels, as its header states it. A picture whose data doesn't agree with that counts as damaged.
static std::size_t pixelsOf(std::string_view picture) {
    constexpr std::string_view SIGNATURE = "\x89PNG\r\n\x1a\n";
    constexpr std::size_t WIDTH = 16, HEIGHT = 20, END = 24;
    if (!picture.starts_with(SIGNATURE) || picture.size() < END)
        return 0;
    const auto numberAt = [&](std::size_t at) {
        std::size_t number = 0;
        for (std::size_t i = 0; i < 4; ++i)
            number = number << 8 | static_cast<unsigned char>(picture[at + i]);
        return number;
    };
    return std::min(numberAt(WIDTH), Budget::ARCHIVE_PIXELS) * std::min(numberAt(HEIGHT), Budget::ARCHIVE_PIXELS);
}

bool Archive::open(std::string bytes, std::string& error) {
    *this = Archive();
    std::string_view rest = bytes;
    const bool marked = rest.starts_with(MARK) && rest.size() > MARK.size() + SUM && rest[MARK.size() + SUM] == '\n';
    if (!marked) {
        error = "it is no archive";
        return false;
    }
    const std::string_view sum = rest.substr(MARK.size(), SUM);
    rest.remove_prefix(MARK.size() + SUM + 1);
    std::vector<std::pair<std::string, std::size_t>> files;
    error = sha256(rest) != sum ? "its sum is wrong" : readList(rest, files);
    std::vector<std::pair<std::string, Part>> sorted;
    std::size_t pixels = 0;
    for (auto& [name, size] : files) {
        if (error.empty() && size > rest.size())
            error = textOf("{} is cut off", name);
        else if (error.empty() && (pixels += pixelsOf(rest.substr(0, size))) > Budget::ARCHIVE_PIXELS)
            error = textOf("its pictures have more than {} pixels", Budget::ARCHIVE_PIXELS);
        if (!error.empty())
            return false;
        sorted.push_back({std::move(name), {std::size_t(rest.data() - bytes.data()), size}});
        rest.remove_prefix(size);
    }
    if (error.empty() && !rest.empty())
        error = "more follows than it lists";
    if (!error.empty())
        return false;
    std::sort(sorted.begin(), sorted.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    for (auto& [name, part] : sorted) {
        list.push_back(std::move(name));
        parts.push_back(part);
    }
    content = std::move(bytes);
    return true;
}

bool Archive::has(std::string_view name) const { return std::binary_search(list.begin(), list.end(), name, std::less<>()); }
std::string_view Archive::file(std::string_view name) const {
    const auto at = std::lower_bound(list.begin(), list.end(), name, std::less<>());
    if (at == list.end() || *at != name)
        return {};
    const Part& part = parts[std::size_t(at - list.begin())];
    return std::string_view(content).substr(part.from, part.size);
}
