#pragma once
#include "engine/base/Current.h"
#include "game/core/Ids.h"

// Hears of each pet that skipped levels. The one made last counts; without one nobody hears.
class UIPetInterface : public Current<UIPetInterface> {
public:
    UIPetInterface() = default;
    virtual ~UIPetInterface() = default;
    virtual void SaveUpgradeItemId(PetId, int /*toLevel*/) {}
};
