#pragma once
#include <string>

struct Cutout;

// The small picture of which an effect is made, by name: of the atlas "effects", else of any other.
// Finds it anew only when the name or the atlases have changed. Internal to drawing.
class EffectPicture {
public:
    const Cutout& get(const std::string& name);

private:
    std::string known;
    const Cutout* found = nullptr;
    int version = 0;
};
