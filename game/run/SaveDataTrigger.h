#pragma once
#include "game/runner/PlayerPart.h"

// A checkpoint behind a lesson: the road no longer protects the hero, his hit points are full again, and
// what the first level teaches counts as learnt.
class SaveDataTrigger : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SaveDataTrigger>& d);
};
