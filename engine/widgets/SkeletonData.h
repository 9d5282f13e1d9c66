#pragma once
#include "engine/base/Area.h"
#include "engine/base/Current.h"
#include "engine/draw/Clip.h"

// A 2D figure made of jointed sprites, and its animations. It is written in content/skeletons/NAME.xml:
//
//     <skeleton size="260 300">
//       <bone name="body" picture="dragon_body" at="0 40" offset="0 60">        offset: the sprite's centre, from the joint
//         <bone name="head" picture="dragon_head" at="0 110" turn="5" order="2"/>
//       </bone>
//       <clip name="daiji" end="loop">                                          as other clips; a path is a bone's name
//         <node path="head"> <key time="0" turn="5"/> <key time="1" turn="-5"/> <key time="2" turn="5"/> </node>
//       </clip>
//     </skeleton>
//
// A key gives `at` (x y), `turn` (degrees), `scale` and `alpha` of the bone. Bones are drawn in the order of the file,
// those with a higher `order` later. Clips keep their order, because code may refer to them by number.
class SkeletonData {
public:
    struct Pose {
        Vec2 at;
        float turn = 0;
        Vec2 scale{1, 1};
        float alpha = 1;
    };
    struct Bone {
        std::string name, picture;
        int parent = -1;  // always an earlier one
        int order = 0;
        Pose pose;          // at rest
        Vec2 offset, size;  // of the sprite; size 0: its original one
    };
    SkeletonData(std::string text, const std::string& file);
    ~SkeletonData();
    SkeletonData(const SkeletonData&) = delete;

    bool good() const { return !bones.empty(); }
    Vec2 size;  // its bounding box; the origin is the middle of the lower edge
    std::vector<Bone> bones;
    std::vector<int> drawn;  // the bones that have a sprite, in drawing order
    std::vector<Clip> clips;

    int clipNamed(std::string_view name) const;  // -1: none
    // Each bone's pose in this moment of a clip; -1: at rest
    void pose(int clip, float time, std::vector<Pose>& poses) const;

private:
    class Reader;
    struct Track {  // first: of the key's numbers
        int bone;
        float* (*part)(Pose&);
        int first, count;
    };
    Track trackOf(const Clip::NodeTrack& track, const std::string& clip) const;
    std::vector<std::vector<Track>> tracks;  // of each clip, as its own
};

// All skeletons by name, each read when it is first asked for.
class Skeletons : public Current<Skeletons> {
public:
    ~Skeletons();
    const SkeletonData* find(std::string_view name);  // null if the file is missing or damaged
private:
    struct Entry {
        std::string name;
        SkeletonData* data;
    };
    std::vector<Entry> entries;
};
