#pragma once
#include "engine/base/Current.h"
#include "engine/base/Vec.h"
#include <string>
#include <vector>

class Picture;
class Pictures;

// The small pictures of which particles and trails are made, by name: pictures/effects.png, and
// effects.json beside it says where each one lies. One that is missing is told once and shown as a soft spot.
class Effects : public Current<Effects> {
public:
    struct Cell {
        std::string name;
        const Picture* picture;
        Vec2 low, high;                // its top left and bottom right corner, as parts of the picture
    };
    Effects(Pictures& pictures, std::string folder) : pictures(pictures), folder(std::move(folder)) {}
    const Cell& get(const std::string& name);          // lasts until another one is asked for the first time

private:
    void load();
    Pictures& pictures;
    std::string folder;
    std::vector<Cell> cells;
    bool loaded = false;
};
