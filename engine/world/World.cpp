/*
 * Finds which volumes overlap in each fixed step, tells the components on their nodes, and casts
 * rays at the same shapes. After a step the volumes are refreshed and sorted along z, the meetings
 * of movers are collected and compared with those of the step before, and what is new, lasting or
 * over is reported in that order. Volumes come and go by themselves, even from inside a callback,
 * so the meeting lists hold plain pointers that remove has to blank.
 */
#include "engine/world/World.h"
#include "engine/base/Fault.h"
#include "engine/scene/Layers.h"
#include <algorithm>
#include <cmath>

static constexpr float LONGEST_WAY = 60;  // in one step; a volume that is farther away was placed there
static constexpr std::size_t USUAL_MEETINGS = 64;

World::World(Stage& stage) : stage(stage) {
    stage.listen(this);
    for (auto* list : {&meetings, &last, &fresh, &parted})
        list->reserve(USUAL_MEETINGS);
}
World::~World() {
    stage.listen(nullptr);
    // Volumes may live on after the World; without this their disabled would call into a destroyed
    // one.
    for (Volume* volume : volumes)
        volume->world = nullptr;
}

void World::add(Volume& volume) {
    volume.world = this;
    // Numbers are given once and not reused, so a volume that leaves and returns makes new
    // meetings instead of continuing old ones.
    volume.order = nextOrder++;
    volumes.push_back(&volume);
}
void World::remove(Volume& volume) {
    volume.world = nullptr;
    std::erase(volumes, &volume);
    // Erasing here would shift the entries under the loop in tell, so they are only marked by a
    // null a. The list meetings is included because it becomes last at the end of the step.
    for (std::vector<Meeting>* list : {&last, &meetings, &fresh, &parted})  // those that are being reported stay in their places
        for (Meeting& meeting : *list)
            if (meeting.a == &volume || meeting.b == &volume)
                meeting.a = nullptr;
}

// --- Meetings ---

void World::afterFixedStep() {
    if (volumes.empty())
        return;
    sortAlongZ();
    findMeetings();
    // Marked entries go now, when no report is running; otherwise they would turn up among the
    // parted ones.
    std::erase_if(last, [](const Meeting& meeting) { return !meeting.a; });
    fresh.clear();
    parted.clear();
    // Both lists must be sorted by the order numbers here. If last holds A and B and meetings
    // holds B and C, then fresh becomes C, parted becomes A, and last is cut down to B.
    std::set_difference(meetings.begin(), meetings.end(), last.begin(), last.end(), std::back_inserter(fresh));
    std::set_difference(last.begin(), last.end(), meetings.begin(), meetings.end(), std::back_inserter(parted));
    std::erase_if(last, [&](const Meeting& old) { return !std::binary_search(meetings.begin(), meetings.end(), old); });
    // Sorted along the way only after the comparisons, which need the other order. A fast mover
    // thus meets what it passed first before what lies behind that.
    std::sort(fresh.begin(), fresh.end(), [](const Meeting& a, const Meeting& b) { return a.way != b.way ? a.way < b.way : a < b; });
    tell(fresh, Component::ENTERED);
    tell(last, Component::INSIDE);
    tell(parted, Component::LEFT);
    // The untouched full list of this step is what the next step compares with.
    last.swap(meetings);
}

// Nearly sorted from the step before, so that insertion costs next to nothing.
void World::sortAlongZ() {
    // Boxes are stored as floats relative to this one point, so they can only be compared with
    // boxes of the same step.
    const Point origin = volumes.front()->now.centre;
    longest = 0;
    for (Volume* volume : volumes) {
        volume->refresh();
        const Vec3 extent = volume->now.extent();
        // Only movers get a box stretched over their way; for the others both ends are the present
        // centre.
        Vec3 to = volume->now.centre - origin, from = volume->mover ? volume->before - origin : to;
        if (length(to - from) > LONGEST_WAY)
            from = to;
        volume->lowest = Vec3{min(from.x, to.x), min(from.y, to.y), min(from.z, to.z)} - extent;
        volume->highest = Vec3{max(from.x, to.x), max(from.y, to.y), max(from.z, to.z)} + extent;
        // The greatest depth along z of this step, which tells findMeetings how far back it must
        // begin.
        longest = max(longest, volume->highest.z - volume->lowest.z);
    }
    for (std::size_t i = 1; i < volumes.size(); ++i)
        for (std::size_t k = i; k > 0 && volumes[k]->lowest.z < volumes[k - 1]->lowest.z; --k)
            std::swap(volumes[k], volumes[k - 1]);
}
void World::findMeetings() {
    meetings.clear();
    for (Volume* mover : volumes) {
        if (!mover->mover)
            continue;
        // With longest at 10 and a mover beginning at z 50, a volume that begins below 40 has
        // ended before 50 and can be passed over.
        const auto first = std::lower_bound(volumes.begin(), volumes.end(), mover->lowest.z - longest,
                                            [](const Volume* volume, float z) { return volume->lowest.z < z; });
        meetFrom(*mover, std::size_t(first - volumes.begin()));
    }
    // The set operations in afterFixedStep rely on this order.
    std::sort(meetings.begin(), meetings.end());
}

// How far b lies from a along a's axes, sizes taken off: above 0 they are apart.
static float gapAlong(const Volume::Shape& a, const Volume::Shape& b, Vec3 way) {
    const Vec3 between = b.centre - a.centre;
    const float sizes[] = {a.half.x, a.half.y, a.half.z}, others[] = {b.half.x, b.half.y, b.half.z};
    float squares = 0;
    for (int i = 0; i < 3; ++i) {
        // The way counts by half since the swept shape stands in its middle: a half size of 1 and
        // a way of 10 along this axis reach 6 to either side.
        float reach = sizes[i] + std::abs(dot(way, a.axes[i])) / 2;
        for (int k = 0; k < 3; ++k)
            reach += others[k] * std::abs(dot(b.axes[k], a.axes[i]));
        const float gap = max(std::abs(dot(between, a.axes[i])) - reach, 0.0f);
        squares += gap * gap;
    }
    // The radii come off the whole distance, not off each axis, which keeps corners round. Gaps of
    // 3 and 4 make 5, and two radii of 2 leave the shapes 1 apart.
    return std::sqrt(squares) - a.radius - b.radius;
}
void World::meetFrom(Volume& mover, std::size_t first) {
    const unsigned layers = Layers::meeting(mover.node().layer());
    Vec3 way = mover.now.centre - mover.before;
    // The same limit as in sortAlongZ, so that box and swept shape agree on whether the mover
    // travelled or was placed.
    if (length(way) > LONGEST_WAY)
        way = {};
    Volume::Shape swept = mover.now;  // stands in the middle of its way and is longer by it
    swept.centre = swept.centre + way * -0.5f;
    const Vec3 low = mover.lowest, high = mover.highest;
    // The list is sorted by lowest z, so the first volume that begins behind the mover's box ends
    // the search.
    for (std::size_t i = first; i < volumes.size() && volumes[i]->lowest.z <= high.z; ++i) {
        Volume& other = *volumes[i];
        if (other.highest.z < low.z || other.lowest.x > high.x || other.highest.x < low.x || other.lowest.y > high.y || other.highest.y < low.y)
            continue;
        if (&other == &mover || !(layers >> other.node().layer() & 1) || (other.mover && other.order < mover.order))
            continue;  // two movers meet once, seen from the older one
        // Volumes of one figure don't meet each other. The check for a body that is set matters,
        // as two empty ones would be equal as well.
        if (&other.node() == &mover.node() || (mover.body && mover.body == other.body))
            continue;
        // The first test uses the mover's axes. A turned box can be apart along its own axes only,
        // so it gets a second test from its side; touching counts as meeting.
        if (gapAlong(swept, other.now, way) > 0 || (other.now.turned && gapAlong(other.now, swept, way) > 0))
            continue;
        // Measured from where the mover was one step ago; afterFixedStep sorts the new meetings by
        // it.
        const float along = dot(other.now.centre - mover.before, normalised(way));
        meetings.push_back({&mover, &other, mover.order, other.order, along});
    }
}

// A callback may remove volumes: their meetings in the list then have a null first volume. None is added meanwhile.
void World::tell(const std::vector<Meeting>& list, Component::Callback step) {
    auto tellNode = [step](Node& node, Volume& other) {
        // The size is read anew in each round since a callback may change the node's components.
        for (std::size_t i = 0; i < node.parts().size(); ++i) {
            Component& component = *node.parts()[i];
            if (!component.alive() || !component.overrides(step))
                continue;
            guarded(&component, [&] {
                if (step == Component::ENTERED)
                    component.volumeEntered(other);
                else if (step == Component::INSIDE)
                    component.volumeInside(other);
                else
                    component.volumeLeft(other);
            });
        }
    };
    auto tellSide = [&](Volume& own, Volume& other) {
        tellNode(own.node(), other);
        if (own.body)
            tellNode(*own.body, other);
    };
    for (std::size_t i = 0; i < list.size(); ++i) {
        if (list[i].a)
            tellSide(*list[i].a, *list[i].b);
        // Asked again because the first side's callbacks may have removed either volume, which
        // remove shows by a null a.
        if (list[i].a)
            tellSide(*list[i].b, *list[i].a);
    }
}

// --- Rays ---

bool World::near(const Volume& volume, Point centre, Vec3 half) {
    const Vec3 between = volume.now.centre - centre, reach = volume.now.extent() + half;
    return std::abs(between.x) <= reach.x && std::abs(between.y) <= reach.y && std::abs(between.z) <= reach.z;
}

// Where a ray enters the box of a shape; its rounding counts as a larger box. Negative: not at all.
static float enterShape(const Volume::Shape& shape, Vec3 from, Vec3 way, Vec3& normal) {
    const float sizes[] = {shape.half.x, shape.half.y, shape.half.z};
    // Cuts the ray with the pair of faces of each axis in turn; it is inside the box between the
    // latest entry and the earliest exit.
    float enter = 0, leave = 1e30f;
    for (int i = 0; i < 3; ++i) {
        const float start = dot(from, shape.axes[i]), speed = dot(way, shape.axes[i]), half = sizes[i] + shape.radius;
        // Running parallel to these faces, the ray either lies between them all the way or misses
        // the box; dividing by this speed would be useless.
        if (std::abs(speed) < 1e-9f) {
            if (std::abs(start) > half)
                return -1;
            continue;
        }
        // For a half size of 1, a start at 5 and a speed of -1 the near face is met at 4 and the
        // far one at 6.
        const float side = speed > 0 ? -half : half, near = (side - start) / speed, far = (-side - start) / speed;
        if (near > enter) {
            enter = near;
            normal = shape.axes[i] * (speed > 0 ? -1.0f : 1.0f);
        }
        leave = min(leave, far);
    }
    // A start inside leaves enter at 0, which counts as no hit, as ray promises.
    return enter > 0 && enter <= leave ? enter : -1;
}
static float enterBall(Vec3 from, Vec3 way, float radius, Vec3& normal) {
    // Needs a way of length 1. From 5 in front of a ball of radius 1, half is -5 and under is 1,
    // so the ray enters at 4. A ball behind the start gives a negative result, which ray drops.
    const float half = dot(from, way), under = half * half - dot(from, from) + radius * radius;
    if (under < 0 || dot(from, from) < radius * radius)
        return -1;
    const float at = -half - std::sqrt(under);
    normal = normalised(from + way * at);
    return at;
}
bool World::ray(Point from, Vec3 direction, float length, unsigned layers, RayHit& hit, bool solidsOnly) const {
    // Made length 1 so that the results are distances and can be compared with length.
    const Vec3 way = normalised(direction);
    Volume* nearest = nullptr;
    float best = length;
    for (Volume* volume : volumes) {
        if ((solidsOnly && !volume->solid) || !(layers >> volume->node().layer() & 1))
            continue;
        const Volume::Shape& shape = volume->now;
        Vec3 normal;
        const Vec3 start = from - shape.centre;
        // Only a pure ball is met exactly; a capsule with a straight part is treated as its box.
        const float at =
            shape.radius > 0 && shape.half == Vec3{} ? enterBall(start, way, shape.radius, normal) : enterShape(shape, start, way, normal);
        if (at < 0 || at > best)
            continue;
        // Each hit shortens the ray for the volumes still to come. Without a hit the caller's
        // RayHit stays as it was.
        best = at;
        nearest = volume;
        hit = {volume, from + way * at, normal, at};
    }
    return nearest;
}
