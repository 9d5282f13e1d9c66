/*
 * Simulates and draws the particles of one node on the CPU. A step in animationStep() ages and
 * moves those alive, shifts them against the node's own movement unless they are local, and only
 * then lets new ones appear from the bursts and the rate, so that a newcomer isn't moved twice.
 * Particles that aren't local are stored as seen from `before`, the node's place at the last step;
 * local ones in the node's own axes and units. draw() cuts the picture into quads once and repeats
 * these for each living particle.
 */
#include "engine/draw/Particles.h"
#include "engine/draw/DrawList.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include <algorithm>
#include <cmath>

static constexpr float RADIANS = 0.017453292519943295f;
static constexpr float WHOLE = 0.999f;  // a particle: shares of steps don't quite add up to one
static constexpr int CUTS = 4;          // pieces along each side of a picture that fades towards the ground
static constexpr float LARGE = 0.12f;   // of the screen's height: from here on it pays to draw a picture within its outline
static constexpr float WARMING = 0.1f;  // seconds in one go

void ParticleBurst::describe(Description<ParticleBurst>& d) { FIELDS(d, at, count); }
void Particles::describe(Description<Particles>& d) {
    FIELDS(d, picture, duration, loops, playsOnShow, warm, rate);
    d.field("burst", &Particles::bursts);
    FIELDS(d, most, shape, room, angle, local, scaled, life, speed, size, endSize, turn, spin, pull, drag, colour, endColour, fadeIn, fadeNear,
           fadeDown, ground, additive, lie, stretch, order);
    d.message("Play", &Particles::play);
    d.message("Stop", &Particles::stop);
    d.message("Clear", &Particles::clear);
    d.message("Restart", &Particles::restart);
}

void Particles::created() {
    // A negative `most` would turn into a huge size here, so at least one is reserved. If `most`
    // is raised later, the vector simply grows.
    alive.reserve(std::size_t(max(most, 1)));
    // Chance of its own: an effect more or less must not change what the rules draw.
    for (char letter : node().name)
        seed = seed * 31 + std::uint32_t(letter);
    const Point at = node().worldPosition();
    // Nodes of the same name still differ by their place, in steps of 1/8 along z and 1/64 along
    // x. The way through a signed integer matters, as turning a negative floating-point number
    // straight into an unsigned one is undefined.
    seed += std::uint32_t(std::int64_t(at.z * 8)) + std::uint32_t(std::int64_t(at.x * 64)) * 7919;
    // chance() only shifts and XORs, so a seed of zero would stay zero for ever.
    seed = seed ? seed : 1;
}
void Particles::enabled() {
    // Needed even if nothing plays yet: the next step measures the node's movement from here.
    before = node().worldPosition();
    if (playsOnShow)
        play();
}
void Particles::disabled() {
    // Without this, play() would return at once when the node is enabled again.
    emitting = false;
    alive.clear();
}
// Does nothing while particles still appear, which is why restart() stops first. Particles left
// from an earlier run fly on.
void Particles::play() {
    if (emitting)
        return;
    emitting = true;
    time = owed = 0;
    before = node().worldPosition();
    // `before` was set just now, so the node stands still during these steps. A duration and life
    // of 1 take about ten steps; longer effects are cut at 10 seconds.
    if (warm)
        for (float t = min(max(duration, life.y), 10.0f); t > 0; t -= WARMING)
            animationStep(WARMING);
}
void Particles::stop() { emitting = false; }
void Particles::clear() { alive.clear(); }

// The upper 24 bits of the seed become a fraction from 0 to just below 1; a float holds 24 bits
// exactly. Each call moves the seed on, even if low equals high, so adding or reordering calls
// changes all later values of this effect.
float Particles::chance(float low, float high) {
    seed ^= seed << 13;
    seed ^= seed >> 17;
    seed ^= seed << 5;
    return low + (high - low) * float(seed >> 8) / float(1 << 24);
}
// Bands of equal height on a ball have equal area, so an even choice of y spreads the ways evenly.
// Two random angles would crowd them at the poles.
Vec3 Particles::chanceWay() {
    const float y = chance(-1, 1), around = chance(0, 360) * RADIANS, flat = std::sqrt(1 - y * y);
    return {flat * std::cos(around), y, flat * std::sin(around)};
}

void Particles::animationStep(float dt) {
    // dt is a divisor further down, so zero must not get past this line.
    if (dt <= 0 || frozen)
        return;
    advance(dt);
    const Point now = node().worldPosition();
    const Vec3 moved = now - before;
    // Keeps them in place in the world while their origin moves. If the node goes from x 10 to 12,
    // a particle stored at 3 becomes 1 and still is at 13.
    if (!local)
        for (Particle& particle : alive)
            particle.at = particle.at - moved;
    before = now;
    if (!emitting)
        return;
    const float start = time;
    time += dt;
    for (const ParticleBurst& burst : bursts) {
        // With a duration of 1 and a step from 0.95 to 1.05, a burst at 0.02 counts as 1.02 and
        // appears 0.03 seconds old. The start belongs to the step and the end doesn't, so a burst
        // on the border between two steps comes once.
        const float at = loops && burst.at < start ? burst.at + duration : burst.at;  // this step may reach into the next round
        for (int i = 0; at >= start && at < time && i < burst.count; ++i)
            appear(time - at, moved * ((time - at) / dt));
    }
    const float emitted = min(time, duration) - start;  // seconds of this step
    // What is left of a particle waits in `owed` for the next step. At a rate of 10 and a step of
    // 0.25, owed is 2.5: one appears 0.15 seconds ago, one 0.05 seconds ago, and 0.5 remains. With
    // a rate of zero the loop isn't entered, so nothing is divided by it.
    for (owed += rate * max(emitted, 0.0f); owed >= WHOLE; --owed) {
        const float ago = clamp((owed - WHOLE) / rate, 0.0f, dt);
        appear(ago, moved * (ago / dt));
    }
    if (time < duration)
        return;
    // The remainder is kept, so rounds don't drift with the length of the steps. fmod by zero
    // would give NaN.
    if (loops)
        time = duration > 0 ? std::fmod(time, duration) : 0;
    else
        emitting = false;
}
void Particles::advance(float dt) {
    // An exponential makes the loss independent of the step length: a drag of 1 leaves about 0.37
    // of the speed after a second, in one step or in ten.
    const float kept = std::exp(-drag * dt);
    // Local speeds are in the node's units and get their scale when drawn; the others already are
    // in the world's.
    const Vec3 pulled = pull * (local ? dt : dt * unit());
    // Survivors move up over the expired ones in a single pass and keep their order, which is also
    // the order of drawing.
    auto to = alive.begin();
    for (Particle& particle : alive) {
        particle.age += dt;
        if (particle.age >= particle.life)
            continue;
        particle.speed = particle.speed * kept + pulled;
        particle.at = particle.at + particle.speed * dt;
        particle.turn += particle.spin * dt;
        *to++ = particle;
    }
    alive.erase(to, alive.end());
}

// The length of the y axis stands for the whole scale, even if the node is scaled unevenly.
float Particles::unit() const { return scaled ? length(node().placement().y) : 1; }
// nodeMoved is the way the node has gone since the particle's moment. At the limit the newcomer is
// dropped, not postponed: with 80 alive and a limit of 100, a burst of 50 brings 20.
void Particles::appear(float secondsAgo, Vec3 nodeMoved) {
    if (int(alive.size()) >= most)
        return;
    Vec3 at, way;
    // The root spreads points evenly over a disc, whose area grows with the square of the radius;
    // the cube root below does the same for a ball.
    const float around = chance(0, 360) * RADIANS, reach = std::sqrt(chance(0, 1));
    switch (shape) {
    case Shape::Point: way = chanceWay(); break;
    case Shape::Ball:
        way = chanceWay();
        at = way * (room.x * std::cbrt(chance(0, 1)));
        break;
    case Shape::Ring:
        way = {std::cos(around), 0, std::sin(around)};
        at = way * room.x;
        break;
    case Shape::Cone: {
        // The tangent grows without bound towards 90 degrees, hence the limit. The same `reach`
        // sets place and lean, so a particle at the rim leans the most and one in the middle flies
        // straight up.
        const float out = std::tan(min(angle, 89.0f) * RADIANS) * reach;
        way = normalised(Vec3{std::cos(around) * out, 1, std::sin(around) * out});
        at = Vec3{std::cos(around), 0, std::sin(around)} * (reach * room.x);
        break;
    }
    case Shape::Box: {
        const float out = std::tan(min(angle, 89.0f) * RADIANS) * reach;
        way = normalised(Vec3{std::cos(around) * out, 1, std::sin(around) * out});
        // Unlike in the cone, the place is drawn separately from the lean.
        at = {chance(-room.x, room.x), chance(-room.y, room.y), chance(-room.z, room.z)};
    }
    }
    // Values in braces are worked out from left to right, so the order of the random draws is
    // fixed. draw() divides by life, so it may not be zero.
    Particle fresh{at, way * chance(speed), secondsAgo, max(chance(life), 0.01f), chance(size), chance(turn), chance(spin)};
    if (!local) {
        const Placement& place = node().placement();
        const float fast = length(fresh.speed);
        fresh.at = place.direction(fresh.at) - nodeMoved;
        // The node's axes give only the way; the length is set anew, so uneven scaling doesn't
        // change how fast it flies.
        fresh.speed = normalised(place.direction(fresh.speed)) * (fast * unit());
        fresh.size *= unit();
    }
    // Catches up on the part of the step since its moment, without pull and drag. One whose life
    // is shorter than that never shows.
    fresh.at = fresh.at + fresh.speed * secondsAgo;
    if (fresh.age < fresh.life)
        alive.push_back(fresh);
}

// Half of its width and of its height, as ways in the world.
void Particles::corners(const Particle& particle, float growth, const Placement& place, const View& view, Vec3& x, Vec3& y) const {
    // Sizes of particles that aren't local were scaled in appear() already.
    const float half = particle.size * growth / 2 * (local ? unit() : 1);
    if (lie == Lie::Way) {
        const Vec3 way = local ? place.direction(particle.speed) : particle.speed;
        // The part of the way that can be seen, without what leads to or from the eye. With size 4
        // and stretch 2, y becomes 4 long and x 2. One that flies straight at the eye has no such
        // part and is drawn like Lie::Eye.
        const Vec3 seen = way - view.ahead * dot(way, view.ahead);
        if (const float fast = length(seen); fast > 1e-6f) {
            y = seen * (half * stretch / fast);
            x = cross(view.ahead, seen) * (half / fast);
            return;
        }
    }
    const Vec3 right = lie == Lie::Ground ? normalised(place.x) : view.right, up = lie == Lie::Ground ? normalised(place.z) : view.up;
    const float s = std::sin(particle.turn * RADIANS) * half, c = std::cos(particle.turn * RADIANS) * half;
    x = right * c + up * s;
    y = up * c - right * s;
}
// The parts of a picture that become quads of their own.
struct Particles::Pieces {
    static constexpr int MOST = CUTS * CUTS;
    int count = 0;
    Vec2 corners[MOST][4];  // from the picture's bottom left
    // The corners go round the piece from the bottom left, and draw() reads them in this order.
    // Nothing checks the room here: callers keep to MOST.
    void add(float low, float high, Cutout::Ends below, Cutout::Ends above) {
        const Vec2 four[] = {{below.left, low}, {below.right, low}, {above.right, high}, {above.left, high}};
        std::copy_n(four, 4, corners[count++]);
    }
};
// All particles of a call share the result, so the choice rests on the greatest first size and on
// the distance of the origin, not on single particles.
Particles::Pieces Particles::cutUp(const Cutout& picture, float distance, const View& view) const {
    const Vec2 low = picture.shown.low, high = picture.shown.high;
    const auto heightAt = [&](int row, int rows) { return mix(low.y, high.y, float(row) / float(rows)); };
    Pieces pieces;
    if (fadeDown > 0) {  // light and colour are worked out at corners
        const auto placeAt = [&](int column) { return mix(low.x, high.x, float(column) / float(CUTS)); };
        // Row by row from the bottom: piece 6 is column 2 of row 1, from 0.5 to 0.75 of the shown
        // width and 0.25 to 0.5 of its height.
        for (int i = 0; i < CUTS * CUTS; ++i) {
            const Cutout::Ends ends{placeAt(i % CUTS), placeAt(i % CUTS + 1)};
            pieces.add(heightAt(i / CUTS, CUTS), heightAt(i / CUTS + 1, CUTS), ends, ends);
        }
        return pieces;
    }
    const float height = view.spread.y * 2 * (view.flat ? 1 : max(distance, view.nearest));  // of the screen
    const int strips = int(picture.outline.size()) - 1;
    // Strips along the outline cost more corners but leave out empty pixels. If spread.y is 0.5
    // and the distance 100, the view is 100 high, so they begin at a size of 12.
    if (strips < 1 || strips > Pieces::MOST || size.y * max(endSize, 1.0f) * unit() < LARGE * height)
        pieces.add(low.y, high.y, {low.x, high.x}, {low.x, high.x});
    else
        for (std::size_t i = 0; i < std::size_t(strips); ++i)
            pieces.add(heightAt(int(i), strips), heightAt(int(i) + 1, strips), picture.outline[i], picture.outline[i + 1]);
    return pieces;
}
void Particles::draw(DrawList& list) {
    if (alive.empty())
        return;
    const Placement& place = node().placement();
    // `before` rather than the node's present place: the node may have moved since the last step,
    // and the stored places don't know of it yet.
    const Point origin = local ? place.at : before;
    float reach = 0;
    for (const Particle& particle : alive)
        reach = max(reach, length(particle.at) + particle.size * max(endSize, 1.0f) * stretch);
    if (!list.sees(origin, local ? reach * length(place.y) : reach))
        return;
    const Cutout& cut = cutout.get(picture);
    const Vec3 middle = origin - list.view.eye;
    const Pieces pieces = cutUp(cut, dot(middle, list.view.ahead), list.view);
    const float floor = float(place.at.y - list.view.eye.y) + ground * unit();
    // Room for exactly this many quads; the loops below must fill all four corners of each.
    QuadCorner* corner = list.quads(int(alive.size()) * pieces.count, *cut.page, origin, 0, order);
    for (const Particle& particle : alive) {
        const float age = particle.age / particle.life;
        Colour now = mix(colour, endColour, age);
        if (age < fadeIn)
            now.a *= age / fadeIn;
        const Vec3 at = middle + (local ? place.direction(particle.at) : particle.at);
        // The depth along the view counts. With fadeNear 100 the factor is 1 at 100, 0.5 at 75 and
        // 0 at 50.
        if (fadeNear > 0)
            now.a *= clamp(dot(at, list.view.ahead) / fadeNear * 2 - 1, 0.0f, 1.0f);
        Vec3 x, y;
        corners(particle, mix(1, endSize, age), place, list.view, x, y);
        for (int i = 0; i < pieces.count * 4; ++i, ++corner) {
            const auto [right, up] = pieces.corners[i / 4][i % 4];
            // Turns 0 to 1 across the picture into -1 to 1 around the particle's middle. For the
            // texture, v is swapped, as `up` counts from the bottom.
            corner->at = at + x * (2 * right - 1) + y * (2 * up - 1);
            corner->uv = {mix(cut.uv.low.x, cut.uv.high.x, right), mix(cut.uv.high.y, cut.uv.low.y, up)};
            Colour here = now;
            if (fadeDown > 0)
                here.a *= clamp((corner->at.y - floor) / (fadeDown * unit()), 0.0f, 1.0f);
            DrawList::bytes(corner->colour, here, additive);
        }
    }
}
