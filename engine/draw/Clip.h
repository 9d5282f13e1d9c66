#pragma once
#include "engine/base/Vec.h"
#include <string>
#include <vector>

// What a clip does at its end; Made: as its file says. One that holds keeps its last pose.
enum class ClipEnd { Made, Once, Loop, Hold };
constexpr const char* namesOf(ClipEnd) { return "made once loop hold"; }

// Where a joint stands below its parent.
struct JointPose {
    Vec3 at;
    Turn turn;
    Vec3 scale{1, 1, 1};
};

// A named animation of a model's joints, or of nodes and fields of their components. It is immutable once loaded, and shared
// by all ClipPlayers.
struct Clip {
    // One joint's places, turns or scales. Places count from where the joint rests, so that a clip fits
    // figures of other proportions.
    struct JointTrack {
        enum Path { At, Turned, Scaled } path;
        int joint;         // in `joints`
        int times, count;  // its first key in `times`, and how many
        int values;        // its first number in `values`
    };
    // Up to four numbers of a node, or of a field of one of its components.
    struct Key {
        enum Way { Smooth, Straight, In, Out, Back, Jump };
        float time;
        Way way;                   // of getting here from the key before
        float value[4], slope[4];  // slope: how fast a smooth curve passes
    };
    struct NodeTrack {
        std::string path;   // from the player's node; empty: that node
        std::string field;  // "at" "turn" "scale", or a field of a component there: "alpha" "Camera.fieldOfView"
        int width;          // how many numbers
        std::vector<Key> keys;
        void read(float time, float (&value)[4]) const;
    };

    std::string name;
    float length = 0;  // seconds
    ClipEnd end = ClipEnd::Once;
    std::vector<std::string> joints;  // names of those it moves
    std::vector<JointTrack> jointTracks;
    std::vector<NodeTrack> nodeTracks;
    std::vector<float> times, values;

    // Moves a pose from rest. `places` says where in it each of `joints` stands, -1: nowhere.
    void pose(float time, const int* places, JointPose* pose) const;
};
