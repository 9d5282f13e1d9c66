#pragma once
#include "game/track/contact/DeadTrigger.h"

// An obstacle under which the hero slides.
class SlideTrigger : public DeadTrigger {
public:
    Pass pass() const override { return Pass::Sliding; }
    static void describe(Description<SlideTrigger>& d);

protected:
    bool passed() const override;
};
