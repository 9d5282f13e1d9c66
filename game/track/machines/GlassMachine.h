#pragma once
#include "game/track/machines/WakingMachine.h"

// A pane of glass that drops into its lane. Only the hero himself wakes it.
class GlassMachine : public WakingMachine {
public:
    Ref<ClipPlayer> glassAni, glassDeadAni;  // their default clips are played

    void volumeEntered(Volume& other) override;
    static void describe(Description<GlassMachine>& d);

protected:
    ClipPlayer& player() const override;
    const std::string& wakeClip() const override;
    Ref<ClipPlayer> wreckPlayer() const override { return glassDeadAni; }
};
