/*
 * Does the sums that place a model's joints and parts, and looks after its meshes when they are
 * freed and fetched again. A JointPose becomes a Rows, a matrix whose missing fourth row counts as
 * 0 0 0 1, and place() multiplies these down the joint tree. findBox() does so for the rest pose
 * and needs the meshes to be there. When fetched meshes don't fit, takeMeshes() uses the box that
 * standIn() builds.
 */
#include "engine/draw/ModelData.h"
#include "engine/draw/Mesh.h"
#include <algorithm>

Rows Rows::of(const JointPose& pose) {
    // Scaled before turned, so that an uneven scale follows the joint's own axes.
    const Vec3 x = pose.turn * Vec3{pose.scale.x, 0, 0}, y = pose.turn * Vec3{0, pose.scale.y, 0}, z = pose.turn * Vec3{0, 0, pose.scale.z};
    return {{{x.x, y.x, z.x, pose.at.x}, {x.y, y.y, z.y, pose.at.y}, {x.z, y.z, z.z, pose.at.z}}};
}
// `b` counts first, then `a`, whose own shift is added in the last column: a shift by 2 inside one
// by 5 gives 1 * 2 + 5 = 7.
Rows operator*(const Rows& a, const Rows& b) {
    Rows c;
    for (int i = 0; i < 3; ++i)
        for (int j = 0; j < 4; ++j)
            c.row[i][j] = a.row[i][0] * b.row[0][j] + a.row[i][1] * b.row[1][j] + a.row[i][2] * b.row[2][j] + (j == 3 ? a.row[i][3] : 0);
    return c;
}
Vec3 Rows::point(Vec3 v) const {
    auto along = [&](const float* r) { return r[0] * v.x + r[1] * v.y + r[2] * v.z + r[3]; };
    return {along(row[0]), along(row[1]), along(row[2])};
}
Placement Rows::placement() const {
    auto column = [this](int i) { return Vec3{row[0][i], row[1][i], row[2][i]}; };
    return {column(0), column(1), column(2), Point{} + column(3)};
}

ModelData::ModelData() = default;
ModelData::~ModelData() = default;
ModelData::ModelData(ModelData&&) = default;
ModelData& ModelData::operator=(ModelData&&) = default;

template <class T> static int named(const std::vector<T>& list, std::string_view name) {
    for (std::size_t i = 0; i < list.size(); ++i)
        if (list[i].name == name)
            return int(i);
    return -1;
}
int ModelData::joint(std::string_view name) const { return named(joints, name); }
int ModelData::part(std::string_view name) const { return named(parts, name); }

// Parents have to stand before their children in `joints`, because a parent's result is read back
// from `placed`.
void ModelData::place(const JointPose* pose, Rows* placed) const {
    for (std::size_t i = 0; i < joints.size(); ++i) {
        const Rows own = Rows::of(pose[i]);
        placed[i] = joints[i].parent < 0 ? own : placed[joints[i].parent] * own;
    }
}

void ModelData::findBox() {
    std::vector<JointPose> rest;
    for (const Joint& joint : joints)
        rest.push_back(joint.rest);
    std::vector<Rows> placed(joints.size());
    place(rest.data(), placed.data());
    bool first = true;
    for (const Part& part : parts)
        for (int corner = 0; corner < 8; ++corner) {
            // A turned joint can make any corner the outermost, so all eight are tried, picked by
            // the bits of `corner`: 5 takes a.x, b.y and a.z.
            const Vec3 a = part.mesh->low(), b = part.mesh->high();
            Vec3 p{corner & 1 ? a.x : b.x, corner & 2 ? a.y : b.y, corner & 4 ? a.z : b.z};
            if (!part.skinned)
                p = placed[std::size_t(part.joint)].point(p);
            low = first ? p : Vec3{min(low.x, p.x), min(low.y, p.y), min(low.z, p.z)};
            high = first ? p : Vec3{max(high.x, p.x), max(high.y, p.y), max(high.z, p.z)};
            first = false;
        }
}

void ModelData::releaseMeshes() {
    for (Part& part : parts)
        part.mesh.reset();
}
void ModelData::takeMeshes(ModelData again) {
    const auto alike = [](const Part& a, const Part& b) { return a.name == b.name && a.skinned == b.skinned; };
    // Joints and bones stay as they were loaded before, so the new meshes have to agree with them
    // in the number of bones and in the names, order and skinning of the parts.
    const bool same = again.bones.size() == bones.size() && std::ranges::equal(parts, again.parts, alike);
    for (std::size_t i = 0; i < parts.size(); ++i) {
        if (same)
            parts[i].mesh = std::move(again.parts[i].mesh);
        else
            parts[i] = {parts[i].name, std::move(standIn(high.y - low.y).parts.front().mesh), 0};
    }
}

ModelData ModelData::standIn(float size) {
    MeshData box;
    for (int side = 0; side < 6; ++side) {
        const float sign = side & 1 ? 1.0f : -1.0f;
        const Vec3 axes[] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
        // `up` changes its sign along with `out`, else three of the six sides would wind the other
        // way round.
        const Vec3 out = axes[side / 2] * sign, across = axes[(side / 2 + 1) % 3], up = axes[(side / 2 + 2) % 3] * sign;
        const std::uint16_t start = std::uint16_t(box.vertices.size());
        // Raised by half its size, the box stands on the ground: size 2 reaches from 0 to 2 in y,
        // and from -1 to 1 in x and z.
        for (Vec3 corner : {out - across - up, out + across - up, out + across + up, out - across + up})
            box.vertices.push_back({(corner * 0.5f + Vec3{0, 0.5f, 0}) * size, out, {}, {255, 0, 200, 255}});
        for (int i : {0, 2, 1, 0, 3, 2})
            box.triangles.push_back(std::uint16_t(start + i));
    }
    ModelData data;
    data.joints.push_back({"root", -1, {}});
    data.parts.push_back({"box", std::make_unique<Mesh>(std::move(box)), 0});
    data.findBox();
    return data;
}
