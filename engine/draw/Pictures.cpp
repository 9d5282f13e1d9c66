#include "engine/draw/Pictures.h"
#include "engine/base/Logging.h"
#include "engine/base/Vec.h"
#include "engine/draw/Image.h"
#include <algorithm>
#include <cmath>
#include <filesystem>

struct Pictures::Entry {
    std::string name;
    Picture* picture;                  // none: missing or damaged
    bool told = false;
};

// Soft squares: seen at once by who makes the game, no scandal for who plays it.
static std::vector<std::uint8_t> squares() {
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < 16; ++y)
        for (int x = 0; x < 16; ++x) {
            const bool dark = (x / 4 + y / 4) % 2;
            pixels.insert(pixels.end(), {std::uint8_t(dark ? 150 : 200), std::uint8_t(dark ? 130 : 185), std::uint8_t(dark ? 190 : 230), 255});
        }
    return pixels;
}
static std::vector<std::uint8_t> disc(int size) {
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) {
            const float half = float(size) / 2, r = std::hypot(float(x) + 0.5f - half, float(y) + 0.5f - half) / half;
            const float t = clamp((1 - r) / 0.6f, 0.0f, 1.0f);
            pixels.insert(pixels.end(), {255, 255, 255, std::uint8_t(255 * t * t * (3 - 2 * t))});
        }
    return pixels;
}

Pictures::Pictures(std::string folder)
    : folder(std::move(folder)), one(1, 1, Picture::RGBA, {255, 255, 255, 255}, Picture::Plain), round(64, 64, Picture::RGBA, disc(64)),
      standIn(16, 16, Picture::RGBA, squares()) {}
Pictures::~Pictures() {
    for (Entry* entry : entries) {
        delete entry->picture;
        delete entry;
    }
}

Pictures::Entry& Pictures::entry(std::string_view name) {
    if (name.ends_with(".png")) name.remove_suffix(4);
    auto place = std::lower_bound(entries.begin(), entries.end(), name, [](const Entry* entry, std::string_view name) { return entry->name < name; });
    if (place != entries.end() && (*place)->name == name) return **place;
    const std::string file = folder + "/" + std::string(name) + ".png";
    Image image = Image::fromFile(file);
    if (image.empty() && std::filesystem::exists(file)) logWarning("{}: damaged", file);
    Picture* picture = nullptr;
    if (!image.empty()) picture = new Picture(image.width, image.height, Picture::RGBA, std::move(image.pixels), Picture::Shrunk | Picture::Repeat);
    return **entries.insert(place, new Entry{std::string(name), picture});
}
const Picture* Pictures::find(std::string_view name) { return entry(name).picture; }
const Picture& Pictures::get(std::string_view name) {
    Entry& found = entry(name);
    if (found.picture) return *found.picture;
    if (!found.told) logWarning("{}/{}.png: no such picture", folder, found.name);
    found.told = true;
    return standIn;
}
