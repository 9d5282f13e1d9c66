#pragma once
#include "engine/base/Vec.h"
#include <cstdint>
#include <vector>

// The vertices and indices of a mesh. Front faces wind counter-clockwise, as in glTF; a loader that mirrors x keeps the
// order.
struct MeshData {
    struct Vertex {
        Vec3 at, normal;
        Vec2 uv;                                        // from the top left of the texture
        std::uint8_t colour[4] = {255, 255, 255, 255};  // as on the screen (sRGB), not linear
    };
    struct Skin {  // weights add up to 255; the two largest come first and count
        std::uint8_t bone[4], weight[4];
    };
    std::vector<Vertex> vertices;
    std::vector<Skin> skins;  // empty, or one for each vertex
    std::vector<std::uint16_t> triangles;
    std::vector<std::uint16_t> coarser[2];  // the same in fewer triangles, for Mesh::FAR and beyond; or none
    int flat = 0;                           // of the last triangles: they lie flat on others, as painted eyes do, and get no outline

    static std::uint8_t encoded(float linear);  // a linear part of a colour, as `colour` wants it
};

// An immutable mesh on the GPU. It can be made without a window, because it is uploaded when it is first drawn. Objects that
// look alike should share one.
class Mesh {
public:
    static constexpr int MOST_BONES = 60;

    explicit Mesh(MeshData data);
    ~Mesh();
    Mesh(const Mesh&) = delete;

    bool skinned() const { return hasBones; }
    int triangles() const { return indices / 3; }
    struct Range {  // of the index buffer
        int first, count;
    };
    static constexpr float FAR[2] = {200, 450};  // units from the eye to its nearest corner; art/road/distant.py makes them
    Range seenFrom(float distance) const { return distance < FAR[0] ? ranges[0] : ranges[distance < FAR[1] ? 1 : 2]; }
    int outlined() const { return outlines / 3; }  // of these, the first that an outline surrounds
    Vec3 low() const { return lowest; }            // the corners of its box, at rest
    Vec3 high() const { return highest; }
    struct Box {
        Vec3 low, high;
    };
    const std::vector<Box>& boneBoxes() const { return boxes; }  // around what each bone moves, at rest; empty for none

    void bind() const;  // for the engine's own drawing
private:
    void upload() const;
    mutable MeshData data;  // empty once it is on the GPU
    void findBoneBoxes();
    Vec3 lowest, highest;
    std::vector<Box> boxes;
    int indices, outlines;
    Range ranges[3];  // near, far, farthest
    bool hasBones;
    mutable unsigned array = 0, buffers[4] = {};
};
