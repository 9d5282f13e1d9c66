#include "engine/draw/Camera.h"
#include "engine/base/Fault.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Stage.h"
#include <cmath>
#include <utility>

static constexpr float RADIANS = 0.017453292519943295f;
static Ref<Camera> first;  // of those in play

void Camera::describe(Description<Camera>& d) { FIELDS(d, fieldOfView, nearest, farthest, corner, part, depth, only, clear, background); }

void Camera::created() {
    if (only.empty())
        return;
    layers = 0;
    for (std::size_t at = 0; at < only.size();) {
        const std::size_t end = min(only.find(' ', at), only.size());
        const std::string name = only.substr(at, end - at);
        at = end + 1;
        if (name.empty())
            continue;
        const int layer = Layers::named(name);
        require(layer >= 0, "a camera shows the layer \"%s\", which exists", name.c_str());
        layers |= 1u << layer;
    }
}
void Camera::enabled() {
    other = first;
    first = this;
}
void Camera::disabled() {
    Ref<Camera>* link = &first;
    while (*link && link->get() != this)
        link = &(*link)->other;
    if (*link)
        *link = other;
}
Ref<Camera> Camera::main() {
    Camera* best = nullptr;
    for (Camera* camera = first.get(); camera; camera = camera->other.get())
        if (!best || camera->depth > best->depth)
            best = camera;
    return best;
}
// Equal depths are told apart by their order in the chain, which lasts as long as they are in play.
Ref<Camera> Camera::next(const Camera* after) {
    Camera* best = nullptr;
    bool passed = !after;
    for (Camera* camera = first.get(); camera; camera = camera->other.get()) {
        const bool later = !after || camera->depth > after->depth || (camera->depth == after->depth && passed && camera != after);
        if (later && (!best || camera->depth < best->depth))
            best = camera;
        passed = passed || camera == after;
    }
    return best;
}

void Camera::widenTo(float degrees) {
    const unsigned step = Stage::current().fixedSteps;
    if (std::exchange(widenedIn, step) != step)
        viewBefore = fieldOfView;
    fieldOfView = viewAfter = degrees;
}
float Camera::drawnFieldOfView() const {
    const Stage& stage = Stage::current();
    const bool widens = widenedIn == stage.fixedSteps && viewAfter == fieldOfView;
    return widens ? mix(viewBefore, fieldOfView, stage.drawnPart) : fieldOfView;
}

View Camera::view() const {
    const Screen& screen = Screen::current();
    const Area window = screen.picture();
    const Vec2 size = window.size();
    View view;
    const Placement& place = node().placement();
    view.eye = place.at;
    view.ahead = normalised(place.z);
    view.right = normalised(cross(place.y, view.ahead));
    view.up = cross(view.ahead, view.right);
    view.nearest = nearest;
    view.farthest = max(farthest, nearest * 1.01f);
    if (part == Vec2{1, 1}) {
        view.pixels = window;
        view.shift = corner * 2;
    } else {
        const Vec2 low = window.low + Vec2{size.x * corner.x, size.y * corner.y};
        view.pixels = {low, low + Vec2{size.x * part.x, size.y * part.y}};
    }
    const float half = std::tan(clamp(drawnFieldOfView(), 1.0f, 170.0f) / 2 * RADIANS);
    const float perPixel = half * 2 / (Screen::HEIGHT * screen.pixelsPerUnit());
    view.spread = {size.x / 2 * perPixel, size.y / 2 * perPixel};
    if (part.x != part.y)
        view.spread.x *= part.x / part.y;  // a part of the window keeps the angle from bottom to top
    return view;
}
Vec2 Camera::toCanvas(Point place) const {
    const Vec3 pixel = toPixel(place);
    return Screen::current().toCanvas({pixel.x, pixel.y});
}
bool Camera::sees(Point middle, float radius) const {
    const View seen = view();
    View::Plane planes[6];
    seen.planes(planes);
    for (const View::Plane& plane : planes)
        if (dot(plane.normal, middle - seen.eye) + plane.offset < -radius)
            return false;
    return true;
}
