#pragma once
#include "engine/draw/Drawable.h"
#include "engine/draw/EffectPicture.h"

struct View;

// A moment at which many particles appear at once.
struct ParticleBurst {
    float at = 0;  // seconds after the start
    int count = 10;
    static void describe(Description<ParticleBurst>& d);
};

// Sparks, smoke, leaves, shock waves: small pictures that appear, fly and fade. Pairs are the least and
// the greatest of a random value for each particle; all fields may change while it plays. Lengths are
// the node's own units. Below the interface's root it lives on real time.
//
//   <Particles picture="star" rate="20" life="0.4 0.8" speed="30 50" size="4 7" endColour="#ffcc0000"/>
class Particles : public Drawable {
public:
    // Where they appear, and which way they fly: from the middle or inside a ball, outwards; from a disc or a box, up;
    // from a ring, outwards along the ground.
    enum class Shape { Point, Ball, Cone, Box, Ring };
    enum class Lie { Eye, Ground, Way };  // turned to the eye; flat on the node's xz; stretched along their way

    std::string picture = "glow";  // of the atlas "effects"
    float duration = 1;            // seconds in which they appear
    bool loops = true, playsOnShow = true;
    bool warm = false;  // shown as if it had played for a while
    float rate = 10;    // a second
    std::vector<ParticleBurst> bursts;
    int most = 100;  // at a time

    Shape shape = Shape::Point;
    Vec3 room{1, 1, 1};  // half of the box; x: the radius of the others
    float angle = 20;    // degrees by which their way leaves the node's y axis (cone, box)
    bool local = false;  // they move with the node
    bool scaled = true;  // false: size and speed are the world's units, whatever the node's scale; for
                         // effects that somebody fits by hand

    Vec2 life{1, 1}, speed{10, 10}, size{3, 3};
    float endSize = 1;  // times its first size
    Vec2 turn, spin;    // degrees; degrees a second
    Vec3 pull;          // added to their speed each second: 0 -100 0 falls. Along the world's axes, of local ones along the node's
    float drag = 0;     // the part of their speed that they lose in a second
    Colour colour, endColour{1, 1, 1, 0};
    float fadeIn = 0;    // part of their life
    float fadeNear = 0;  // from this distance on they fade towards the camera, and at half of it they are gone
    float fadeDown = 0;  // Over this height they fade towards the ground, which else would cut them off in a straight line.
    float ground = 0;    // its height, seen from the node
    bool additive = false;
    Lie lie = Lie::Eye;
    float stretch = 2;  // Lie::Way: how much longer than wide
    int order = 0;
    bool frozen = false;  // all stays as it is

    void play();   // from the start, unless it plays
    void stop();   // nothing new appears; what flies ends its life
    void clear();  // stops, and removes what flies at once
    void restart() {
        stop();
        clear();
        play();
    }
    void emit(bool on) { on ? play() : stop(); }
    bool isPlaying() const { return emitting || !alive.empty(); }

    void created() override;
    void enabled() override;
    void disabled() override;
    void animationStep(float dt) override;
    void draw(DrawList& list) override;
    static void describe(Description<Particles>& d);

private:
    struct Particle {
        Vec3 at, speed;
        float age, life, size, turn, spin;
    };
    float unit() const;  // of size and speed, in the world
    void appear(float secondsAgo, Vec3 nodeMoved);
    void advance(float dt);
    float chance(float low, float high);
    float chance(Vec2 range) { return chance(range.x, range.y); }
    Vec3 chanceWay();
    struct Pieces;
    Pieces cutUp(const Cutout& picture, float distance, const View& view) const;
    void corners(const Particle& particle, float growth, const Placement& place, const View& view, Vec3& x, Vec3& y) const;

    std::vector<Particle> alive;
    bool emitting = false;
    float time = 0, owed = 0;  // since the start; of a particle
    Point before;              // where the node was: particles of the world count from it
    std::uint32_t seed = 1;
    EffectPicture cutout;
};
constexpr const char* namesOf(Particles::Shape) { return "point ball cone box ring"; }
constexpr const char* namesOf(Particles::Lie) { return "eye ground way"; }
