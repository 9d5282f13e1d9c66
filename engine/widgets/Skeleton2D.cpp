#include "engine/widgets/Skeleton2D.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Pen.h"
#include <cmath>

static constexpr float ROUNDING = 0.0005f;  // seconds
static constexpr float DEGREE = 0.0174532925f;

void Skeleton2D::created() {
    if (!figure && !name.empty())
        setData(name);
}
bool Skeleton2D::setData(std::string_view figureName) {
    name = figureName;
    setData(Skeletons::current().find(name));
    return figure;
}
void Skeleton2D::setData(const SkeletonData* data) {
    figure = data;
    version = 0;
    play(std::string(animation));
}

void Skeleton2D::play(std::string_view wanted) {
    animation = wanted;
    clip = figure ? figure->clipNamed(animation) : -1;
    if (figure && clip < 0 && !animation.empty())
        logWarning("the figure {} has no animation \"{}\"", name, animation);
    reset();
}
void Skeleton2D::reset() {
    time = 0;
    over = false;
    place();
}
void Skeleton2D::step(float seconds) {
    if (clip < 0 || over)
        return;
    const float length = figure->clips[std::size_t(clip)].length;
    time += seconds * speed;
    const bool atEnd = time >= length - ROUNDING;
    if (atEnd) {
        over = !loop || length <= 0;
        time = over ? length : std::fmod(time, length);
    }
    place();
    if (atEnd)
        completed.call(*this);
}
int Skeleton2D::count() const { return figure ? int(figure->clips.size()) : 0; }
float Skeleton2D::duration(int number) const { return number >= 0 && number < count() ? figure->clips[std::size_t(number)].length : 0; }
float Skeleton2D::duration(std::string_view animation) const { return figure ? duration(figure->clipNamed(animation)) : 0; }

// Every joint hangs on an earlier one.
void Skeleton2D::place() {
    spots.clear();
    if (!figure)
        return;
    figure->pose(clip, time, poses);
    for (std::size_t i = 0; i < poses.size(); ++i) {
        const SkeletonData::Pose& pose = poses[i];
        const int parent = figure->bones[i].parent;
        const Spot above = parent < 0 ? Spot{{}, {1, 0}, {0, 1}, 1} : spots[std::size_t(parent)];
        const float cos = std::cos(pose.turn * DEGREE), sin = std::sin(pose.turn * DEGREE);
        spots.push_back({above.at + above.right * pose.at.x + above.up * pose.at.y, (above.right * cos + above.up * sin) * pose.scale.x,
                         (above.up * cos - above.right * sin) * pose.scale.y, above.alpha * pose.alpha});
    }
}

Vec2 Skeleton2D::room() const { return size == Vec2{} && figure ? figure->size : size; }
void Skeleton2D::findCutouts() {
    Atlases& atlases = Atlases::current();
    if (version == atlases.version)
        return;
    cutouts.clear();
    for (int bone : figure->drawn)
        cutouts.push_back(&atlases.get(figure->bones[std::size_t(bone)].picture));
    version = atlases.version;
}
void Skeleton2D::draw(Pen& pen) {
    if (!figure)
        return;
    findCutouts();
    for (std::size_t i = 0; i < cutouts.size(); ++i) {
        const std::size_t number = std::size_t(figure->drawn[i]);
        const SkeletonData::Bone& bone = figure->bones[number];
        const Spot& spot = spots[number];
        const Cutout& cutout = *cutouts[i];
        if (spot.alpha <= 0 || !cutout.page)
            continue;
        const Area place = Area::around(bone.offset, bone.size == Vec2{} ? cutout.size : bone.size);
        const auto corner = [&](float x, float y) { return spot.at + spot.right * x + spot.up * y; };
        pen.quad(*cutout.page,
                 {corner(place.low.x, place.low.y), corner(place.high.x, place.low.y), corner(place.high.x, place.high.y),
                  corner(place.low.x, place.high.y)},
                 {{cutout.uv.low.x, cutout.uv.high.y}, cutout.uv.high, {cutout.uv.high.x, cutout.uv.low.y}, cutout.uv.low},
                 colour * Colour{1, 1, 1, spot.alpha});
    }
}

void Skeleton2D::describe(Description<Skeleton2D>& d) {
    d.field("data", &Skeleton2D::name);
    d.field("play", &Skeleton2D::animation);
    FIELDS(d, loop, speed, completed);
}
