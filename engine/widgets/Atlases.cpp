#include "engine/widgets/Atlases.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/draw/Pictures.h"
#include <algorithm>
#include <map>

static const std::string FOLDER = "pictures/";
static constexpr Vec2 STAND_IN_SIZE{64, 64};
static constexpr float LARGEST = 16384;  // pixels; a place beyond it is damaged

struct Atlases::Atlas {
    struct Entry {
        float place[4];
        float borders[4], blank[4];
        std::vector<Cutout::Ends> outline;  // blank pixels on both sides, from the top
        bool cut = false;
        Cutout cutout;
    };  // in pixels of the page, until it is cut
    std::string name;
    float scale = 1;                // pixels for one unit
    const Picture* page = nullptr;  // null: not read yet
    bool ownFile = true;            // the page is the file of that name
    std::map<std::string, Entry, std::less<>> entries;
    std::map<std::string, std::string, std::less<>> aliases;
    bool isPublic() const { return name.find('/') == name.npos; }
    bool holds(std::string_view sprite) const { return entries.contains(sprite) || aliases.contains(sprite); }
};

static bool readFour(const Json& list, float (&into)[4]) {
    bool good = list.size() == 4;
    for (int i = 0; i < 4; ++i) {
        into[i] = list[i].real(-1);
        good = good && into[i] >= 0 && into[i] <= LARGEST;
    }
    return good;
}
static void readBorders(const Json& list, float (&into)[4]) {
    if (list && !readFour(list, into))
        std::fill(into, into + 4, 0.0f);
}

static std::vector<Cutout::Ends> readOutline(const Json& rows, float width) {
    std::vector<Cutout::Ends> outline;
    for (int i = 0; i < rows.size(); ++i)
        outline.push_back({clamp(rows[i][0].real(), 0.0f, width), clamp(rows[i][1].real(), 0.0f, width)});
    return outline;
}

Atlases::Atlases(Pictures& pictures, const Files* files)
    : pictures(pictures), standIn{nullptr, {{0, 0}, {1, 1}}, STAND_IN_SIZE, {}, {{0, 0}, {1, 1}}, {}} {
    if (!files)
        return;
    for (const std::string& file : files->list("art/" + FOLDER))
        if (file.ends_with(".json"))
            add(file.substr(0, file.size() - 5), files->text("art/" + FOLDER + file));
}
Atlases::~Atlases() {
    for (Atlas* atlas : atlases)
        delete atlas;
}

Atlases::Atlas* Atlases::atlasNamed(std::string_view name) const {
    for (Atlas* atlas : atlases)
        if (atlas->name == name)
            return atlas;
    return nullptr;
}

bool Atlases::add(std::string_view name, std::string_view text, const Picture* page) {
    Json table;
    std::string error;
    if (!Json::read(text, table, &error) || table["sprites"].kind != Json::Object) {
        logWarning("atlas {}: no table of pictures {}", name, error);
        return false;
    }
    Atlas* atlas = atlasNamed(name);
    if (!atlas) {
        atlas = atlases.emplace_back(new Atlas);
        atlas->name = name;
    }
    atlas->scale = max(table["scale"].real(1), 0.01f);
    atlas->page = page;
    atlas->ownFile = !page;
    atlas->entries.clear();
    atlas->aliases.clear();
    ++version;
    const Json &places = table["sprites"], &aliases = table["alias"];
    for (int i = 0; i < places.size(); ++i) {
        Atlas::Entry entry{};
        if (!readFour(places[i], entry.place)) {
            logWarning("atlas {}: {} has no place", name, places.keyAt(i));
            continue;
        }
        readBorders(table["slice"][places.keyAt(i)], entry.borders);
        readBorders(table["blank"][places.keyAt(i)], entry.blank);
        entry.outline = readOutline(table["outline"][places.keyAt(i)], entry.place[2]);
        atlas->entries[places.keyAt(i)] = entry;
    }
    for (int i = 0; i < aliases.size(); ++i)
        atlas->aliases[aliases.keyAt(i)] = aliases[i].text();
    return true;
}

const Cutout* Atlases::findIn(Atlas& atlas, std::string_view name) {
    if (const auto alias = atlas.aliases.find(name); alias != atlas.aliases.end())
        name = alias->second;
    const auto found = atlas.entries.find(name);
    if (found == atlas.entries.end())
        return nullptr;
    Atlas::Entry& entry = found->second;
    if (!entry.cut) {
        if (!atlas.page)
            atlas.page = &pictures.getSoon(FOLDER + atlas.name);
        const float unit = 1 / atlas.scale, *place = entry.place, *borders = entry.borders, *blank = entry.blank;
        const Vec2 part{1 / float(atlas.page->width()), 1 / float(atlas.page->height())}, size{max(place[2], 1.0f), max(place[3], 1.0f)};
        entry.cutout = {atlas.page,
                        {{place[0] * part.x, place[1] * part.y}, {(place[0] + place[2]) * part.x, (place[1] + place[3]) * part.y}},
                        Vec2{place[2], place[3]} * unit,
                        {borders[0] * unit, borders[1] * unit, borders[2] * unit, borders[3] * unit},
                        {{blank[0] / size.x, blank[3] / size.y}, {1 - blank[2] / size.x, 1 - blank[1] / size.y}},
                        {}};
        for (std::size_t i = entry.outline.size(); i-- > 0;)
            entry.cutout.outline.push_back({entry.outline[i].left / size.x, 1 - entry.outline[i].right / size.x});
        entry.cut = true;
    }
    return &entry.cutout;
}
const Cutout* Atlases::find(std::string_view name, std::string_view atlas) {
    for (std::size_t i = atlases.size(); i-- > 0;)
        if (atlas.empty() ? atlases[i]->isPublic() : atlases[i]->name == atlas)
            if (const Cutout* found = findIn(*atlases[i], name))
                return found;
    return nullptr;
}
const Cutout& Atlases::get(std::string_view name, std::string_view atlas) {
    if (const Cutout* found = find(name, atlas))
        return *found;
    if (const Atlas* own = atlasNamed(atlas); own && !own->isPublic())  // a skin replaces only some pictures
        return get(name);
    if (std::find(missing.begin(), missing.end(), name) == missing.end()) {
        missing.emplace_back(name);
        logWarning("no picture {} in {}", name, atlas.empty() ? "any atlas" : atlas);
    }
    if (!standIn.page)
        standIn.page = &pictures.missing();
    return standIn;
}
void Atlases::prepare(std::string_view name) const {
    const Atlas* const atlas = atlasNamed(atlasOf(name));
    if (atlas && atlas->ownFile)
        pictures.prepare(FOLDER + atlas->name);
}
std::string_view Atlases::atlasOf(std::string_view name) const {
    for (std::size_t i = atlases.size(); i-- > 0;)
        if (atlases[i]->isPublic() && atlases[i]->holds(name))
            return atlases[i]->name;
    return {};
}
bool Atlases::holds(std::string_view atlas, std::string_view name) const {
    const Atlas* known = atlasNamed(atlas);
    return known && known->holds(name);
}
bool Atlases::has(std::string_view atlas) const { return atlasNamed(atlas); }
std::vector<std::string> Atlases::names(std::string_view atlas) const {
    std::vector<std::string> found;
    if (const Atlas* known = atlasNamed(atlas)) {
        for (const auto& [name, entry] : known->entries)
            found.push_back(name);
        for (const auto& [name, target] : known->aliases)
            found.push_back(name);
        std::sort(found.begin(), found.end());
    }
    return found;
}
