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

// A movement by name: of the joints of a model, or of nodes and what their components show. It never
// changes once it is loaded; players share it.
struct Clip {
    // Values of one joint over time. Key i stands at times[i] and takes `width` numbers from values.
    struct JointTrack {
        enum Path { At, Turned, Scale } path;
        int joint;                     // in `joints`
        int times, count;              // its first key in `times`, and how many
        int values;                    // its first number in `values`
    };
    // Values of a node, or of a field of one of its components.
    struct Key {
        float time;
        float value[4], slope[4];      // how fast the curve passes the key
        enum Way { Smooth, Straight, In, Out, Back, Jump } way;    // of getting here from the key before
    };
    struct NodeTrack {
        std::string path;              // from the player's node; empty: that node
        std::string field;             // "at" "turn" "scale", or a field of a component there: "alpha" "Camera.fieldOfView"
        int width;
        std::vector<Key> keys;
    };

    std::string name;
    float length = 0;                  // seconds
    ClipEnd end = ClipEnd::Once;
    std::vector<std::string> joints;   // names of those it moves
    std::vector<JointTrack> jointTracks;
    std::vector<NodeTrack> nodeTracks;
    std::vector<float> times, values;

    // The joints' places at a time; `places` says where in `pose` each of `joints` stands, -1: nowhere.
    void pose(float time, const std::vector<int>& places, JointPose* pose) const;
    static void at(const NodeTrack& track, float time, float (&value)[4]);
};
