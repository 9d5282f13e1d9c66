#pragma once
#include "engine/base/Area.h"
#include <cstdint>
#include <cstring>

class Node;
class Picture;

// One call of the painter: a quad, or a scene of 3D things.
struct Stroke {
    struct Corner {
        Vec2 at, uv;
        std::uint8_t colour[4], rim[4];  // multiplied by alpha
    };
    Corner corners[4];
    const Picture* picture;  // null: its colours alone
    unsigned edition;        // of the picture
    Area seen;               // its bounds within its clip
    Area hidden;             // the largest opaque rectangle that comes later
    bool covers = false;     // it is such a rectangle
    Node* scene = nullptr;
    float alpha = 1;     // of the scene
    bool meshes = true;  // in the scene: it needs a depth buffer
    bool round = false;  // a turned texture whose corners are clear
    Vec2 due;            // where its first corner belongs, if it still stands where it was painted before

    // Scenes never do, because they move.
    bool looksLike(const Stroke& other) const {
        return edition == other.edition && seen == other.seen && !scene && !other.scene && !std::memcmp(corners, other.corners, sizeof corners);
    }
};
