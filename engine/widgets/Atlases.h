#pragma once
#include "engine/base/Area.h"
#include "engine/base/Current.h"
#include <string>
#include <vector>

class Files;
class Picture;
class Pictures;

// A sprite's rectangle in an atlas. Sizes are canvas units.
struct Cutout {
    const Picture* page = nullptr;
    Area uv;  // from the page's top left
    Vec2 size;
    struct Borders {  // keep their size when the picture is stretched
        float left = 0, top = 0, right = 0, bottom = 0;
    } borders;
};

// The named sprites of all atlases: "pictures/NAME.json" beside "pictures/NAME.png" in the art folder. An atlas's texture is
// loaded when the first of its sprites is needed.
class Atlases : public Current<Atlases> {
public:
    explicit Atlases(Pictures& pictures, const Files* files = nullptr);  // with all atlases of their art folder
    ~Atlases();

    // Lasts until the next add(), which changes `version`. With an atlas's name only that one is searched, else
    // the last added comes first.
    const Cutout* find(std::string_view name, std::string_view atlas = {});
    const Cutout& get(std::string_view name, std::string_view atlas = {});  // missing: one log line, and soft squares

    // An atlas with "/" in its name is searched only when it is asked for by that name.
    std::string_view atlasOf(std::string_view name) const;  // the one in which find() sees that sprite; empty if none
    bool holds(std::string_view atlas, std::string_view name) const;
    bool has(std::string_view atlas) const;
    std::vector<std::string> names(std::string_view atlas) const;  // of its cutouts, sorted
    // Another one, as a download brings it; false and a log line when the table is damaged. One of the same
    // name is replaced. The page must last.
    bool add(std::string_view atlas, std::string_view table, const Picture* page = nullptr);
    int version = 1;

private:
    struct Atlas;
    Atlas* atlasNamed(std::string_view name) const;
    const Cutout* findIn(Atlas& atlas, std::string_view name);
    Pictures& pictures;
    std::vector<Atlas*> atlases;
    std::vector<std::string> missing;
    Cutout standIn;
};
