/*
 * Takes a mesh from plain arrays to the GPU in two steps. The constructor checks the arrays, joins
 * the coarser triangles to the full ones in a single index list and measures the boxes, all
 * without touching OpenGL. The first bind() uploads the arrays and then empties `data`, so
 * whatever is asked for later has to be in another member by then, as the counts, ranges and boxes
 * are.
 */
#include "engine/draw/Mesh.h"
#include "engine/base/Fault.h"
#include <algorithm>
#include <array>
#include <cmath>
#include <cstddef>
#include <epoxy/gl.h>

// Follows the sRGB curve: a straight line near black, a power above it. Adding 0.5 rounds to the
// nearest step: 0.5 becomes 188, while 1 becomes 255.5 and is cut to 255, which still fits a byte.
std::uint8_t MeshData::encoded(float linear) {
    const float x = clamp(linear, 0.0f, 1.0f);
    return std::uint8_t(255 * (x < 0.0031308f ? x * 12.92f : 1.055f * std::pow(x, 1 / 2.4f) - 0.055f) + 0.5f);
}

// The initialisers read `data`, because `given` has been moved from by then. With 300 indices and
// 10 flat triangles, `outlines` is 270.
Mesh::Mesh(MeshData given)
    : data(std::move(given)), indices(int(data.triangles.size())), outlines(indices - data.flat * 3), hasBones(!data.skins.empty()) {
    require(!data.vertices.empty() && indices % 3 == 0, "a mesh has vertices and whole triangles");
    require(data.flat >= 0 && outlines >= 0, "no more flat triangles than there are");
    require(data.vertices.size() <= 65536, "a mesh of at most 65536 vertices, not %g", double(data.vertices.size()));
    require(!hasBones || data.skins.size() == data.vertices.size(), "weights for each vertex");
    for (std::uint16_t index : data.triangles)
        require(index < data.vertices.size(), "triangles of vertices that exist");
    ranges[0] = {0, indices};
    for (int i = 0; i < 2; ++i) {
        const std::vector<std::uint16_t>& coarser = data.coarser[i];
        require(coarser.size() % 3 == 0, "whole triangles");
        for (std::uint16_t index : coarser)
            require(index < data.vertices.size(), "coarser triangles of vertices that exist");
        // A level starts where the list ends so far, so its range is taken before the insert. An
        // empty level repeats the one before: 300 indices, then 120, then none give {0, 300},
        // {300, 120}, {300, 120}.
        ranges[i + 1] = coarser.empty() ? ranges[i] : Range{int(data.triangles.size()), int(coarser.size())};
        data.triangles.insert(data.triangles.end(), coarser.begin(), coarser.end());
    }
    for (MeshData::Skin& skin : data.skins)
        require(std::max(skin.bone[0], skin.bone[1]) < MOST_BONES, "at most 60 bones");
    lowest = highest = data.vertices.front().at;
    for (const MeshData::Vertex& v : data.vertices) {
        lowest = {min(lowest.x, v.at.x), min(lowest.y, v.at.y), min(lowest.z, v.at.z)};
        highest = {max(highest.x, v.at.x), max(highest.y, v.at.y), max(highest.z, v.at.z)};
    }
    findBoneBoxes();
}
void Mesh::findBoneBoxes() {
    constexpr float FAR_OUT = 1e9f;
    for (std::size_t i = 0; i < data.skins.size(); ++i)
        for (int k = 0; k < 2; ++k) {
            const MeshData::Skin& skin = data.skins[i];
            if (k && !skin.weight[k])
                continue;
            // The list grows to the highest bone seen. Bones passed over on the way keep a box
            // turned inside out, low at 1e9 and high at -1e9, until a vertex of theirs comes
            // along.
            if (boxes.size() <= skin.bone[k])
                boxes.resize(skin.bone[k] + 1u, {Vec3{1, 1, 1} * FAR_OUT, Vec3{1, 1, 1} * -FAR_OUT});
            auto& [low, high] = boxes[skin.bone[k]];
            const Vec3 at = data.vertices[i].at;
            low = {min(low.x, at.x), min(low.y, at.y), min(low.z, at.z)};
            high = {max(high.x, at.x), max(high.y, at.y), max(high.z, at.z)};
        }
}
Mesh::~Mesh() {
    // Without an upload there is nothing to delete, and perhaps no OpenGL context either.
    if (!array)
        return;
    glDeleteVertexArrays(1, &array);
    glDeleteBuffers(4, buffers);
}

// The ways out for the outline: normals averaged over equal places, else hard edges would tear it open.
static std::vector<Vec3> outwards(const std::vector<MeshData::Vertex>& vertices) {
    std::vector<std::uint32_t> order(vertices.size());
    for (std::uint32_t i = 0; i < order.size(); ++i)
        order[i] = i;
    auto before = [&](std::uint32_t a, std::uint32_t b) {
        const Vec3 &p = vertices[a].at, &q = vertices[b].at;
        return p.x != q.x ? p.x < q.x : p.y != q.y ? p.y < q.y : p.z < q.z;
    };
    std::sort(order.begin(), order.end(), before);
    std::vector<Vec3> out(vertices.size());
    for (std::size_t first = 0, last; first < order.size(); first = last) {
        Vec3 sum;
        // In sorted order, what doesn't come after the first of a group is equal to it. At a
        // cube's corner the normals along x, y and z add up to (1, 1, 1), and all three vertices
        // get about (0.58, 0.58, 0.58).
        for (last = first; last < order.size() && !before(order[first], order[last]); ++last)
            sum = sum + vertices[order[last]].normal;
        for (std::size_t i = first; i < last; ++i)
            out[order[i]] = normalised(sum);
    }
    return out;
}

static void fill(unsigned kind, unsigned buffer, const void* bytes, std::size_t size) {
    glBindBuffer(kind, buffer);
    glBufferData(kind, GLsizeiptr(size), bytes, GL_STATIC_DRAW);
}
// OpenGL notes which GL_ARRAY_BUFFER is bound at this call, so the fill() of that buffer has to
// come just before.
static void attribute(unsigned place, int count, unsigned type, bool normalised, std::size_t stride, std::size_t offset) {
    glEnableVertexAttribArray(place);
    glVertexAttribPointer(place, count, type, normalised, int(stride), reinterpret_cast<const void*>(offset));
}

namespace {
// A vertex as the GPU holds it. Normals as bytes would be smaller still, but cost a software driver time.
struct Packed {
    Vec3 at, normal;
    std::array<std::int8_t, 4> outwards;
    std::array<std::uint8_t, 4> colour;
};
}  // namespace
static std::array<std::int8_t, 4> bytesOf(Vec3 way) {
    auto byte = [](float part) { return std::int8_t(std::lround(part * 127)); };
    return {byte(way.x), byte(way.y), byte(way.z), 0};
}
static std::vector<Packed> packed(const std::vector<MeshData::Vertex>& vertices) {
    const std::vector<Vec3> out = outwards(vertices);
    std::vector<Packed> corners;
    corners.reserve(vertices.size());
    // The count so far is the index of the vertex being added.
    for (const MeshData::Vertex& vertex : vertices)
        corners.push_back({vertex.at, vertex.normal, bytesOf(out[corners.size()]), std::to_array(vertex.colour)});
    return corners;
}

void Mesh::upload() const {
    glGenVertexArrays(1, &array);
    glGenBuffers(4, buffers);
    // Bound before the rest, because the vertex array records the attributes and the index buffer.
    // It stays bound at the end, which bind() relies on.
    glBindVertexArray(array);
    const std::vector<Packed> corners = packed(data.vertices);
    fill(GL_ARRAY_BUFFER, buffers[0], corners.data(), corners.size() * sizeof(Packed));
    attribute(0, 3, GL_FLOAT, false, sizeof(Packed), offsetof(Packed, at));
    attribute(1, 3, GL_FLOAT, false, sizeof(Packed), offsetof(Packed, normal));
    attribute(3, 4, GL_UNSIGNED_BYTE, true, sizeof(Packed), offsetof(Packed, colour));
    attribute(4, 4, GL_BYTE, true, sizeof(Packed), offsetof(Packed, outwards));
    std::vector<Vec2> spots;
    for (const MeshData::Vertex& vertex : data.vertices)
        spots.push_back(vertex.uv);
    if (std::any_of(spots.begin(), spots.end(), [](Vec2 spot) { return spot != Vec2{}; })) {  // else the GPU reads zeros
        fill(GL_ARRAY_BUFFER, buffers[1], spots.data(), spots.size() * sizeof(Vec2));
        attribute(2, 2, GL_FLOAT, false, sizeof(Vec2), 0);
    }
    if (hasBones) {
        fill(GL_ARRAY_BUFFER, buffers[2], data.skins.data(), data.skins.size() * sizeof(MeshData::Skin));
        glEnableVertexAttribArray(5);
        // This call keeps the bones whole numbers, as the shader indexes with them; the weights
        // below are scaled, so that 255 arrives as 1.
        glVertexAttribIPointer(5, 4, GL_UNSIGNED_BYTE, sizeof(MeshData::Skin), nullptr);
        attribute(6, 4, GL_UNSIGNED_BYTE, true, sizeof(MeshData::Skin), offsetof(MeshData::Skin, weight));
    }
    fill(GL_ELEMENT_ARRAY_BUFFER, buffers[3], data.triangles.data(), data.triangles.size() * 2);
    data = {};
}
void Mesh::bind() const {
    if (!array)
        upload();
    else
        glBindVertexArray(array);
}
