/*
 * Turns a row of knots into a smooth curve that is asked for places, turns and its length by a t
 * from 0 to 1. The knots come from the child nodes or from setPoints and are kept relative to the
 * node, whose placement is applied only when a result is returned. The public queries pass through
 * ready first, then segment picks the two knots around t and local or mix blends between them.
 */
#include "engine/world/SplinePath.h"
#include "engine/base/Fault.h"
#include "engine/scene/Description.h"

static constexpr int MEASURES = 16;  // between two children, for the length

void SplinePath::Setup(bool withTurns) {
    turns = withTurns;
    knots.clear();
    for (const Node& child : node().children())
        knots.push_back({child.localPosition(), child.localTurn()});
}
void SplinePath::setPoints(const std::vector<Vec3>& places, const std::vector<Vec3>& degrees) {
    // Without degrees turnAt looks along the way; with fewer degrees than places the remaining
    // knots get a default turn.
    turns = !degrees.empty();
    knots.clear();
    for (std::size_t i = 0; i < places.size(); ++i)
        knots.push_back({places[i], i < degrees.size() ? Turn::degrees(degrees[i]) : Turn()});
}
void SplinePath::ready() const {
    // Filling the knots at the first query is why the const_cast is here; knots given by setPoints
    // are left alone.
    if (knots.empty())
        const_cast<SplinePath*>(this)->Setup();
    require(knots.size() >= 2, "a path of at least two nodes");
}
const SplinePath::Knot& SplinePath::knot(int index) const {
    const int count = int(knots.size());
    // Closed paths wrap, so with 4 knots index -1 is knot 3 and index 4 is knot 0; open ones stay
    // at their end knots.
    return knots[std::size_t(closed ? (index + count) % count : clamp(index, 0, count - 1))];
}
// Before its start and behind its end an open way goes on straight.
Vec3 SplinePath::place(int index) const {
    const int last = int(knots.size()) - 1;
    if (closed || (index >= 0 && index <= last))
        return knot(index).at;
    // Mirrors the neighbour at the end knot: knots at 0 and 10 put the place before the start at
    // -10.
    return index < 0 ? knot(0).at * 2 - knot(1).at : knot(last).at * 2 - knot(last - 1).at;
}
int SplinePath::segment(float t, float& within) const {
    // A closed path has one segment more, from the last knot back to the first.
    const int segments = int(knots.size()) - !closed;
    const float at = clamp(t, 0.0f, 1.0f) * float(segments);
    // At t = 1 the index would be one too high; the limit keeps the last segment, with within at
    // 1.
    const int index = min(int(at), segments - 1);
    within = at - float(index);
    return index;
}

// Hermite, the tangent at a node being half of the way from the one before it to the one after it.
Vec3 SplinePath::local(float t) const {
    float u;
    const int i = segment(t, u);
    const Vec3 from = place(i), to = place(i + 1);
    const Vec3 leaving = (to - place(i - 1)) * 0.5f, arriving = (place(i + 2) - from) * 0.5f;
    const float u2 = u * u, u3 = u2 * u;
    return from * (2 * u3 - 3 * u2 + 1) + to * (3 * u2 - 2 * u3) + leaving * (u3 - 2 * u2 + u) + arriving * (u3 - u2);
}
Point SplinePath::pointAt(float t) const {
    ready();
    return node().placement().point(local(t));
}
float SplinePath::abreast(Point place) const {
    const double from = pointAt(0).z, to = pointAt(1).z;
    return clamp(float((place.z - from) / (to - from)), 0.0f, 1.0f);
}
Turn SplinePath::turnAt(float t) const {
    ready();
    if (!turns) {
        // Looks from 0.01 behind to the point ahead, so that at t = 1 there is still a stretch to
        // take the direction from.
        const float ahead = min(t + 0.01f, 1.0f);
        return node().worldTurn() * Turn::towards(local(ahead) - local(ahead - 0.01f));
    }
    float within;
    const int i = segment(t, within);
    return node().worldTurn() * mix(knot(i).turn, knot(i + 1).turn, within);
}
float SplinePath::length() const {
    ready();
    const int steps = MEASURES * int(knots.size());
    float sum = 0;
    // Adds up straight chords, turned and scaled into the world, so the sum is slightly short on
    // bends.
    for (int i = 0; i < steps; ++i)
        sum += ::length(node().placement().direction(local(float(i + 1) / float(steps)) - local(float(i) / float(steps))));
    return sum;
}

void SplinePath::describe(Description<SplinePath>& d) { FIELDS(d, duration, closed); }
