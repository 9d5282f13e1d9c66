#pragma once

// Positions, turns and colours. The world is left-handed: x right, y up, z ahead; angles are
// degrees, and a positive turn about y leads from ahead to the right.

// These are defined here because including <algorithm> and <cmath> costs each source 80 ms.
template <class T> constexpr T min(T a, T b) { return b < a ? b : a; }
template <class T> constexpr T max(T a, T b) { return a < b ? b : a; }
template <class T> constexpr T clamp(T value, T low, T high) { return min(max(value, low), high); }
constexpr float mix(float a, float b, float t) { return a + (b - a) * t; }

struct Vec2 {
    float x = 0, y = 0;
    friend constexpr Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Vec2 operator*(Vec2 a, float k) { return {a.x * k, a.y * k}; }
    friend constexpr bool operator==(const Vec2&, const Vec2&) = default;
};

struct Vec3 {
    float x = 0, y = 0, z = 0;
    friend constexpr Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend constexpr Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
    friend constexpr Vec3 operator-(Vec3 a) { return {-a.x, -a.y, -a.z}; }
    friend constexpr Vec3 operator*(Vec3 a, float k) { return {a.x * k, a.y * k, a.z * k}; }
    friend constexpr Vec3 operator*(Vec3 a, Vec3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
    friend constexpr bool operator==(const Vec3&, const Vec3&) = default;
};
constexpr float dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
constexpr Vec3 cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
constexpr Vec3 mix(Vec3 a, Vec3 b, float t) { return a + (b - a) * t; }
float length(Vec3 v);
Vec3 normalised(Vec3 v);  // {0, 0, 0} stays what it is

// A place in the world. In double, because a long run ends far from the origin.
struct Point {
    double x = 0, y = 0, z = 0;
    friend constexpr Point operator+(Point a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
    friend constexpr Vec3 operator-(Point a, Point b) { return {float(a.x - b.x), float(a.y - b.y), float(a.z - b.z)}; }
    friend constexpr bool operator==(const Point&, const Point&) = default;
};

// A rotation, as a quaternion. `a * b` turns by b first, then by a.
struct Turn {
    float x = 0, y = 0, z = 0, w = 1;
    static Turn degrees(Vec3 angles);  // about z, then x, then y
    static Turn about(Vec3 axis, float degrees);
    static Turn towards(Vec3 ahead, Vec3 up = {0, 1, 0});
    Vec3 degrees() const;  // each from 0 up to 360
    Turn back() const { return {-x, -y, -z, w}; }
    friend constexpr Turn operator*(Turn a, Turn b) {
        return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y - a.x * b.z + a.y * b.w + a.z * b.x,
                a.w * b.z + a.x * b.y - a.y * b.x + a.z * b.w, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
    }
    friend constexpr Vec3 operator*(Turn t, Vec3 v) {
        const Vec3 axis{t.x, t.y, t.z}, twice = cross(axis, v) * 2.0f;
        return v + twice * t.w + cross(axis, twice);
    }
    friend constexpr bool operator==(const Turn&, const Turn&) = default;
};
Turn mix(Turn a, Turn b, float t);  // the shorter way round

// An affine transform: a node's three axes, scale included, and its origin.
struct Placement {
    Vec3 x{1, 0, 0}, y{0, 1, 0}, z{0, 0, 1};
    Point at;
    static Placement of(Point at, Turn turn, Vec3 scale);
    Vec3 direction(Vec3 v) const { return x * v.x + y * v.y + z * v.z; }
    Point point(Vec3 v) const { return at + direction(v); }
    Vec3 toLocalDirection(Vec3 v) const;  // flat axes (scale 0) return 0
    Vec3 toLocal(Point p) const { return toLocalDirection(p - at); }
    friend Placement operator*(const Placement& outer, const Placement& inner);
};

struct Colour {
    float r = 1, g = 1, b = 1, a = 1;
    friend constexpr Colour operator*(Colour c, Colour d) { return {c.r * d.r, c.g * d.g, c.b * d.b, c.a * d.a}; }
    friend constexpr bool operator==(const Colour&, const Colour&) = default;
};
constexpr Colour mix(Colour a, Colour b, float t) { return {mix(a.r, b.r, t), mix(a.g, b.g, t), mix(a.b, b.b, t), mix(a.a, b.a, t)}; }
