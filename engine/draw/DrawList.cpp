/*
 * Gathers what one camera draws. begin() must come first in a frame: it empties the lists and
 * takes the planes against which add() tests each mesh. Flat pictures go into one shared array of
 * corners, with a run for each call of quads(). Tests and distances are reckoned from the eye.
 */
#include "engine/draw/DrawList.h"
#include "engine/base/Fault.h"
#include "engine/draw/Mesh.h"
#include <cmath>

static constexpr float POSED = 1.5f;  // how far a pose may reach beyond the box of the rest pose

void DrawList::begin(const View& seen) {
    view = seen;
    view.planes(planes);
    light = nullptr;
    haze = nullptr;
    sky = nullptr;
    items.clear();
    runs.clear();
    corners.clear();
}
bool DrawList::sees(Point middle, float radius) const {
    const Vec3 at = middle - view.eye;
    // Unseen only if the sphere lies wholly outside one plane.
    for (const View::Plane& plane : planes)
        if (dot(plane.normal, at) + plane.offset < -radius)
            return false;
    return true;
}
// A pose may reach beyond the box in any direction, so a skinned mesh gets a sphere.
bool DrawList::sees(const DrawItem& item) const {
    const Vec3 low = item.mesh->low(), high = item.mesh->high(), half = (high - low) * 0.5f;
    const Point middle = item.place.point((low + high) * 0.5f);
    const Vec3 x = item.place.x * half.x, y = item.place.y * half.y, z = item.place.z * half.z;
    // These four sums are the half diagonals of the placed box; the longest is the radius.
    if (item.bones)
        return sees(middle, max(max(length(x + y + z), length(x + y - z)), max(length(x - y + z), length(y + z - x))) * POSED);
    for (const View::Plane& plane : planes) {
        // How far the box extends along the plane's normal, whichever way it is turned.
        const float reach = std::fabs(dot(plane.normal, x)) + std::fabs(dot(plane.normal, y)) + std::fabs(dot(plane.normal, z));
        if (dot(plane.normal, middle - view.eye) + plane.offset < -reach)
            return false;
    }
    return true;
}
void DrawList::add(const DrawItem& item) {
    // Copies were culled by the caller, and a backdrop is never tested.
    if (item.copies || item.flags & DrawItem::Backdrop || sees(item))
        items.push_back(item);
}
QuadCorner* DrawList::quads(int count, const Picture& picture, Point middle, unsigned flags, int order) {
    require(count >= 0 && count <= 4096, "at most 4096 flat pictures at once, not %g", count);
    runs.push_back({int(corners.size()) / 4, count, &picture, dot(middle - view.eye, view.ahead), flags, order});
    corners.resize(corners.size() + std::size_t(count) * 4);
    // A later call may move the array, which ends this pointer.
    return &corners[corners.size() - std::size_t(count) * 4];
}
void DrawList::bytes(std::uint8_t (&to)[4], Colour colour, bool additive) {
    // The colour is multiplied by its opacity: red 1 at opacity 0.5 is stored as 128. With
    // additive, the fourth byte is 0, which under premultiplied blending leaves what lies behind
    // at full strength.
    const float scale = 255 * clamp(colour.a, 0.0f, 1.0f);
    to[0] = std::uint8_t(clamp(colour.r, 0.0f, 1.0f) * scale + 0.5f);
    to[1] = std::uint8_t(clamp(colour.g, 0.0f, 1.0f) * scale + 0.5f);
    to[2] = std::uint8_t(clamp(colour.b, 0.0f, 1.0f) * scale + 0.5f);
    to[3] = additive ? std::uint8_t(0) : std::uint8_t(scale + 0.5f);
}
