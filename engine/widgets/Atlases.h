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
    struct Borders {  // not stretched with the rest of the sprite
        float left = 0, top = 0, right = 0, bottom = 0;
    } borders;
    Area shown{{0, 0}, {1, 1}};  // the part of it that isn't blank, from its bottom left; effects draw only this
    struct Ends {
        float left, right;
    };
    std::vector<Ends> outline;  // a closer fit: where `shown` begins and ends at even heights from its bottom to its top; or none
};

// The named sprites of all atlases: "pictures/NAME.json" beside "pictures/NAME.png" in the art folder. An atlas's texture is
// loaded when the first of its sprites is needed.
class Atlases : public Current<Atlases> {
public:
    explicit Atlases(Pictures& pictures, const Files* files = nullptr);  // reads the tables of all atlases in the art folder
    ~Atlases();

    // Null if there is none. Valid until the next add(), which changes `version`. Without an atlas's name all are
    // searched, the last added first.
    const Cutout* find(std::string_view name, std::string_view atlas = {});
    const Cutout& get(std::string_view name, std::string_view atlas = {});  // a placeholder if it is missing, which is logged once

    void prepare(std::string_view name) const;  // loads the texture of that sprite in the background

    // An atlas with "/" in its name is searched only by its own name.
    std::string_view atlasOf(std::string_view name) const;  // the atlas from which find() takes it; empty if none
    bool holds(std::string_view atlas, std::string_view name) const;
    bool has(std::string_view atlas) const;
    std::vector<std::string> names(std::string_view atlas) const;  // of its sprites, sorted
    // Adds an atlas, such as a downloaded one, or replaces the one of that name. Returns false and logs it if the table
    // is damaged. The page must outlive its use.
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
