#include "engine/draw/Mesh.h"
#include "engine/base/Fault.h"
#include <algorithm>
#include <cmath>
#include <cstddef>
#include <epoxy/gl.h>

std::uint8_t MeshData::encoded(float linear) {
    const float x = clamp(linear, 0.0f, 1.0f);
    return std::uint8_t(255 * (x < 0.0031308f ? x * 12.92f : 1.055f * std::pow(x, 1 / 2.4f) - 0.055f) + 0.5f);
}

Mesh::Mesh(MeshData given) : data(std::move(given)), indices(int(data.triangles.size())), hasBones(!data.skins.empty()) {
    require(!data.vertices.empty() && indices % 3 == 0, "a mesh has vertices and whole triangles");
    require(data.vertices.size() <= 65536, "a mesh of at most 65536 vertices, not %g", double(data.vertices.size()));
    require(!hasBones || data.skins.size() == data.vertices.size(), "weights for each vertex");
    for (std::uint16_t index : data.triangles) require(index < data.vertices.size(), "triangles of vertices that exist");
    for (MeshData::Skin& skin : data.skins) require(std::max(skin.bone[0], skin.bone[1]) < MOST_BONES, "at most 60 bones");
    lowest = highest = data.vertices.front().at;
    for (const MeshData::Vertex& v : data.vertices) {
        lowest = {min(lowest.x, v.at.x), min(lowest.y, v.at.y), min(lowest.z, v.at.z)};
        highest = {max(highest.x, v.at.x), max(highest.y, v.at.y), max(highest.z, v.at.z)};
    }
}
Mesh::~Mesh() {
    if (!array) return;
    glDeleteVertexArrays(1, &array);
    glDeleteBuffers(4, buffers);
}

// The ways out for the outline: normals averaged over equal places, else hard edges would tear it open.
static std::vector<Vec3> outwards(const std::vector<MeshData::Vertex>& vertices) {
    std::vector<std::uint32_t> order(vertices.size());
    for (std::uint32_t i = 0; i < order.size(); ++i) order[i] = i;
    auto before = [&](std::uint32_t a, std::uint32_t b) {
        const Vec3& p = vertices[a].at, & q = vertices[b].at;
        return p.x != q.x ? p.x < q.x : p.y != q.y ? p.y < q.y : p.z < q.z;
    };
    std::sort(order.begin(), order.end(), before);
    std::vector<Vec3> out(vertices.size());
    for (std::size_t first = 0, last; first < order.size(); first = last) {
        Vec3 sum;
        for (last = first; last < order.size() && !before(order[first], order[last]); ++last) sum = sum + vertices[order[last]].normal;
        for (std::size_t i = first; i < last; ++i) out[order[i]] = normalised(sum);
    }
    return out;
}

static void fill(unsigned kind, unsigned buffer, const void* bytes, std::size_t size) {
    glBindBuffer(kind, buffer);
    glBufferData(kind, GLsizeiptr(size), bytes, GL_STATIC_DRAW);
}
static void attribute(unsigned place, int count, unsigned type, bool normalised, std::size_t stride, std::size_t offset) {
    glEnableVertexAttribArray(place);
    glVertexAttribPointer(place, count, type, normalised, int(stride), reinterpret_cast<const void*>(offset));
}
void Mesh::upload() const {
    using Vertex = MeshData::Vertex;
    glGenVertexArrays(1, &array);
    glGenBuffers(4, buffers);
    glBindVertexArray(array);
    fill(GL_ARRAY_BUFFER, buffers[0], data.vertices.data(), data.vertices.size() * sizeof(Vertex));
    attribute(0, 3, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, at));
    attribute(1, 3, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, normal));
    attribute(2, 2, GL_FLOAT, false, sizeof(Vertex), offsetof(Vertex, uv));
    attribute(3, 4, GL_UNSIGNED_BYTE, true, sizeof(Vertex), offsetof(Vertex, colour));
    const std::vector<Vec3> out = outwards(data.vertices);
    fill(GL_ARRAY_BUFFER, buffers[1], out.data(), out.size() * sizeof(Vec3));
    attribute(4, 3, GL_FLOAT, false, sizeof(Vec3), 0);
    if (hasBones) {
        fill(GL_ARRAY_BUFFER, buffers[2], data.skins.data(), data.skins.size() * sizeof(MeshData::Skin));
        glEnableVertexAttribArray(5);
        glVertexAttribIPointer(5, 4, GL_UNSIGNED_BYTE, sizeof(MeshData::Skin), nullptr);
        attribute(6, 4, GL_UNSIGNED_BYTE, true, sizeof(MeshData::Skin), offsetof(MeshData::Skin, weight));
    }
    fill(GL_ELEMENT_ARRAY_BUFFER, buffers[3], data.triangles.data(), data.triangles.size() * 2);
    data = {};
}
void Mesh::bind() const {
    if (!array) upload();
    else glBindVertexArray(array);
}
