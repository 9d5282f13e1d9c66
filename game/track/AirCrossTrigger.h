#pragma once
#include "engine/sound/Sounds.h"
#include "game/track/FromRecord.h"

class Chase;
class ClipPlayer;

// A springboard: throws the hero over its highest point to its landing, in a fixed time. On the layer "Track". A giant
// or rushing hero runs through it and removes it.
class AirCrossTrigger : public FromRecord {
public:
    // A throw over a point `rise` above its start to one `end` above it. A landing higher than the highest point counts as there.
    struct Throw {
        float startSpeed, gravity;
    };
    static Throw solve(float rise, float end, float seconds);

    Ref<Node> startTrans, heightTrans, endTrans;  // the record of a piece may put them elsewhere
    float totalTime = 1;
    Vec3 upCameraOffset, downCameraOffset;  // sideways, height, distance
    SoundClip sound;
    Ref<ClipPlayer> board;  // its clip "spring"
    void fit(const ObstructData& record) override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<AirCrossTrigger>& d);

private:
    Throw course() const;
    float levelSpeed(const Node& flyer) const;
    void throwThief(Chase& thief) const;
};
