#pragma once
#include <string>

struct Cutout;

// Looks up the sprite of an effect by name, in the atlas "effects" first. The result is cached until the name or the atlases
// change. Internal to drawing.
class EffectPicture {
public:
    const Cutout& get(const std::string& name);

private:
    std::string known;
    const Cutout* found = nullptr;
    int version = 0;
};
