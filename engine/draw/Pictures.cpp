#include "engine/draw/Pictures.h"
#include "engine/base/Logging.h"
#include "engine/base/Memory.h"
#include "engine/base/Vec.h"
#include "engine/draw/PictureReader.h"
#include <algorithm>
#include <chrono>
#include <cmath>
#include <filesystem>
#include <malloc.h>
#include <utility>

static constexpr double WATCHED = 0.5;  // seconds without being drawn or prepared, after which a texture counts as out of use
static constexpr double SETTLED = 2;    // seconds from a change of scene until the loading screen has faded and its textures can go
static constexpr double CALM = 0.7;     // seconds from the last picture until memory goes back: that costs a frame, and a screen may be opening
static constexpr std::size_t ROOMY = 205 << 20;  // bytes that the program may hold without giving any back
// Spent on sending textures in a frame; more while the screen lacks one, and most while the window waits for a page and shows no frame
static constexpr std::chrono::milliseconds USUAL_STEP{3}, HURRIED_STEP{10}, UNSEEN_STEP{50};

struct Pictures::Entry {
    std::string name;
    Picture* picture;     // null: missing or damaged
    bool logged = false;  // as missing
    double idle = 0;      // seconds since it was last drawn or prepared
};

// The placeholder for a missing texture: soft squares that a developer notices and a player can live with.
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
      standIn(16, 16, Picture::RGBA, squares()), reader(new PictureReader) {}
Pictures::~Pictures() {
    delete reader;
    for (Entry* entry : entries) {
        delete entry->picture;
        delete entry;
    }
}

static std::string_view plain(std::string_view name) { return name.ends_with(".png") ? name.substr(0, name.size() - 4) : name; }
std::string Pictures::fileOf(std::string_view name) const { return folder + "/" + std::string(name) + ".png"; }
std::vector<Pictures::Entry*>::iterator Pictures::placeOf(std::string_view name) {
    return std::lower_bound(entries.begin(), entries.end(), name, [](const Entry* entry, std::string_view name) { return entry->name < name; });
}
Pictures::Entry* Pictures::known(std::string_view name) {
    const auto place = placeOf(name);
    return place != entries.end() && (*place)->name == name ? *place : nullptr;
}
Pictures::Entry& Pictures::entry(std::string_view given) {
    const std::string_view name = plain(given);
    Picture* picture = nullptr;
    const bool readAhead = reader->take(name, picture);
    if (Entry* found = known(name)) {
        if (picture && found->picture)
            found->picture->restore(*picture);
        if (readAhead && found->picture && found->picture->released())
            found->picture->mayBeLate = false;  // The file is damaged, and waiting won't mend it.
        delete picture;
        return *found;
    }
    if (!readAhead)
        picture = Picture::fromFile(fileOf(name));
    if (picture)
        picture->wanted = true;
    else if (std::filesystem::exists(fileOf(name)))
        logWarning("{}: damaged", fileOf(name));
    return **entries.insert(placeOf(name), new Entry{std::string(name), picture});
}
void Pictures::prepare(std::string_view given) {
    const std::string_view name = plain(given);
    const Entry* found = known(name);
    if (found && found->picture)
        found->picture->wanted = true;
    if (!found || (found->picture && found->picture->released()))
        reader->begin(name, fileOf(name));
}
bool Pictures::preparing() const { return sending || reader->busy(); }
void Pictures::step() {
    const auto end = std::chrono::steady_clock::now() + (pageWaits() ? UNSEEN_STEP : late ? HURRIED_STEP : USUAL_STEP);
    late = incomplete = false;
    for (const Entry* entry : entries)
        if (entry->picture && std::exchange(entry->picture->missed, false)) {
            if (entry->picture->released())
                reader->begin(entry->name, fileOf(entry->name), true);
            else if (!sending)
                sending = entry->picture;
        }
    do {
        if (std::string name; !sending && reader->finished(name))
            sending = entry(name).picture;
        else if (!sending)
            return;
        if (sending && sending->sendAhead())
            sending = nullptr;
    } while (std::chrono::steady_clock::now() < end);
}

void Pictures::tidy() {
    for (Entry* entry : entries)
        if (entry->picture)
            entry->picture->wanted = false;
    tidying = true;
    sinceTidy = 0;
}
void Pictures::pass(double seconds, bool drawn) {
    for (Entry* entry : entries)
        entry->idle = entry->picture && std::exchange(entry->picture->wanted, false) ? 0 : entry->idle + seconds;
    sinceTidy += seconds;
    patience = drawn && incomplete ? patience - seconds : 0;
    opening = false;
    const bool settled = sinceTidy >= SETTLED && std::exchange(tidying, false);
    reader->pass(seconds);
    if (settled)
        reader->dropIdle(WATCHED);
    releaseIdle(settled ? 0 : budget);
    tidied |= settled;
    trimHeap(seconds, drawn);
}
std::size_t Pictures::memory() const {
    std::size_t bytes = 0;
    for (const Entry* entry : entries)
        bytes += entry->picture ? entry->picture->memory() : 0;
    return bytes;
}
void Pictures::releaseIdle(std::size_t downTo) {
    const auto idleness = [](const Entry* entry) { return entry->picture && !entry->picture->released() ? entry->idle : 0; };
    while (memory() > downTo) {
        const Entry* const oldest = std::ranges::max(entries, {}, idleness);
        if (idleness(oldest) < WATCHED)
            return;
        if (oldest->picture == sending)
            sending = nullptr;
        oldest->picture->release();
    }
}
// By itself the program gives nothing back to the system (see Window), and reading a picture leaves much behind. That is left
// for the next pictures, because fresh memory takes longer to get than a picture to read, until the program holds too much.
void Pictures::trimHeap(double seconds, bool drawn) {
    const std::size_t bytes = memory();
    const bool changed = std::exchange(lastMemory, bytes) != bytes;
    needsTrim |= changed;
    untilTrim = !needsTrim || changed || preparing() ? CALM : untilTrim - seconds;
    if (untilTrim > 0 || !drawn)  // the driver frees a deleted texture only while it draws
        return;
    if (tidied || residentMemory() > ROOMY)
        malloc_trim(0);
    needsTrim = tidied = false;
}

const Picture* Pictures::find(std::string_view name) { return entry(name).picture; }
const Picture& Pictures::getSoon(std::string_view given) {
    const std::string_view name = plain(given);
    Entry* found = atOnce ? &entry(name) : known(name);
    if (!found)
        if (Picture* const unread = Picture::unread(fileOf(name)))
            found = *entries.insert(placeOf(name), new Entry{std::string(name), unread});
    if (!found || !found->picture)
        return get(name);
    found->picture->mayBeLate = true;
    if (!atOnce)
        prepare(name);
    return *found->picture;
}
bool Pictures::isLate(const Picture& picture) {
    picture.wanted = true;
    picture.missed = !atOnce && picture.mayBeLate && !picture.onGpu();
    picture.awaited = picture.missed && (opening || picture.awaited);
    late |= picture.missed;
    incomplete |= picture.awaited;
    return picture.missed;
}
const Picture& Pictures::get(std::string_view name) {
    Entry& found = entry(name);
    if (found.picture)
        return *found.picture;
    if (!found.logged)
        logWarning("{}/{}.png: no such picture", folder, found.name);
    found.logged = true;
    return standIn;
}
