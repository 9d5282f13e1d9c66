#pragma once
#include "game/track/FromRecord.h"
#include "game/track/RoadData.h"

// A marker on the road that makes the thief jump, slide or go to a lane. The hero doesn't notice it.
class ChaseTrigger : public FromRecord {
public:
    enum ChaseType { Type_Jump, Type_Slide, Type_Road };
    ChaseType chaseType = Type_Jump;
    int roadIndex = 1;

    void fit(const ObstructData& record) override { roadIndex = record.roadIndex; }
    void volumeEntered(Volume& other) override;
    static void describe(Description<ChaseTrigger>& d);
};
constexpr const char* namesOf(ChaseTrigger::ChaseType) { return "jump slide road"; }
