#pragma once

// Sizes and pace of the run, in units of the world and seconds, found by playing with grey boxes. One
// metre of a model is 10 units. The art programs take the same numbers from art/scale.json, and a test
// compares the two: change both.
namespace Scale {

constexpr float METRE = 10;

// The road runs along +z; a piece begins at its middle of the near edge.
constexpr float LANE = 12;               // from the middle of one lane to the next
constexpr float PAVED = 36, KERBS = 44;  // width
constexpr float PIECE = 500;             // length: holds 2, 3 or 4 rows of obstacles at even distances
constexpr float CLEAR_BESIDE = 34;       // walls and trunks keep so far from the middle line
constexpr float CLEAR_ABOVE = 60;        // the camera is 56 up while the hero jumps
constexpr float DISTANCE_SHOWN = 0.05f;  // of a unit: what the display counts

constexpr float HERO_HEIGHT = 14.5f;  // with hair
constexpr float BODY_HEIGHT = 13, BODY_WIDTH = 4.4f, SLIDING_HEIGHT = 9;

constexpr float LOW_BAR_HEIGHT = 6;  // to jump over
constexpr float HIGH_BAR_EDGE = 11;  // to slide below
constexpr float COIN_ACROSS = 5.5f, COIN_APART = 24, COIN_CENTRE = 7;

// Moves. A swipe during a lane change or a slide is lost, so both must be short.
constexpr float JUMP_SPEED = 120, JUMP_GRAVITY = -350;  // 19 high
constexpr float JUMP_TIME = 0.66f, SLIDE_TIME = 0.60f, LANE_TIME = 0.20f;

constexpr float SLOWEST = 130, FASTEST = 200;  // of levels; growth and speed-ups come on top
constexpr float WIN_SPEED = 180;               // sets how closely the camera follows, too

// What the player sees ahead
constexpr float HAZE_START = 450, HAZE_END = 950;
constexpr float OBSTACLES_MADE = 1300, ATTACK_REACH = 250, MISSED_BEHIND = 50, ENEMIES_SEEN = 1000;

}  // namespace Scale
