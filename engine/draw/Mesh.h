#pragma once
#include "engine/base/Vec.h"
#include <cstdint>
#include <vector>

// What a mesh is made of. Triangles run counter-clockwise as one looks at their front, as in glTF:
// a loader that mirrors x keeps their order.
struct MeshData {
    struct Vertex {
        Vec3 at, normal;
        Vec2 uv;                                        // from the top left of the picture
        std::uint8_t colour[4] = {255, 255, 255, 255};  // as on the screen (sRGB), not linear
    };
    struct Skin {
        std::uint8_t bone[4], weight[4];
    };  // weights add up to 255; the two largest come first and count
    std::vector<Vertex> vertices;
    std::vector<Skin> skins;  // none, or one for each vertex
    std::vector<std::uint16_t> triangles;

    std::uint8_t static encoded(float linear);  // a linear part of a colour, as `colour` wants it
};

// A shape on the graphics card; never changes. Made with or without a window: it is handed to the
// card when it is first drawn. Share one among all objects that look alike.
class Mesh {
public:
    static constexpr int MOST_BONES = 60;

    explicit Mesh(MeshData data);
    ~Mesh();
    Mesh(const Mesh&) = delete;

    bool skinned() const { return hasBones; }
    int triangles() const { return indices / 3; }
    Vec3 low() const { return lowest; }  // the corners of its box, at rest
    Vec3 high() const { return highest; }

    void bind() const;  // for the engine's own drawing
private:
    void upload() const;
    mutable MeshData data;  // empty once it is on the card
    Vec3 lowest, highest;
    int indices;
    bool hasBones;
    mutable unsigned array = 0, buffers[4] = {};
};
