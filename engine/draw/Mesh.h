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
    int flat = 0;  // of the last triangles: they lie flat on others, as painted eyes do, and get no outline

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
    int outlined() const { return outlines / 3; }  // of these, the first that an outline surrounds
    Vec3 low() const { return lowest; }            // the corners of its box, at rest
    Vec3 high() const { return highest; }

    void bind() const;  // for the engine's own drawing
private:
    void upload() const;
    mutable MeshData data;  // empty once it is on the GPU
    Vec3 lowest, highest;
    int indices, outlines;
    bool hasBones;
    mutable unsigned array = 0, buffers[4] = {};
};
