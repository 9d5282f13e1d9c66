#pragma once
#include "game/track/FromRecord.h"

// A marker on the road: a bomber comes when the hero reaches it. Its drops stand in the road's record.
class CreatePlaneTrigger : public FromRecord {
public:
    std::vector<BombRange> bombRange;
    void fit(const ObstructData& record) override { drops = &record.bombPlaneData.bombRange; }
    void enabled() override { used = false; }
    void volumeEntered(Volume& other) override;
    static void describe(Description<CreatePlaneTrigger>& d);

private:
    const std::vector<BombRange>* drops = &bombRange;  // its own, or the record's
    bool used = false;
};
