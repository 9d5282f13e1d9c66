#pragma once
#include "game/track/FromRecord.h"

// Lays the snowballs of the road's record, and lets them roll when the hero passes its mark. They hang beside it, below its
// parent: one that has gone back to the pool is no longer its own. Hidden, it gives the rest back. On the layer "Marker".
class SnowballMoveTrigger : public FromRecord {
public:
    void fit(const ObstructData& record) override { snow = &record.snowBallData; }
    void enabled() override;
    void disabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<SnowballMoveTrigger>& d);

private:
    const SnowBallData* snow = nullptr;  // stays with the piece
};
