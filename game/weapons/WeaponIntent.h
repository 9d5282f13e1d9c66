#pragma once
#include "game/core/Ids.h"
#include "game/core/PayLogInfo.h"

WeaponId nextOf(WeaponId weapon);  // what it evolves into; none for the last of its chain

// The spend intents of weapon deals, which all screens that sell them record alike.
struct WeaponIntent {
    static constexpr int BOUGHT = 2, ONE_KEY = 11, COLLECTED = 18, FOR_ITS_SKILL = 19;  // kinds of purchases in the spending log

    static PayLogInfo unlock(WeaponId weapon, PayPos page, int kind = BOUGHT) { return {PayReason::Buy, weapon.value, 1, kind, page}; }
    static PayLogInfo oneKey(WeaponId weapon, PayPos page) { return unlock(nextOf(weapon), page, ONE_KEY); }
    static PayLogInfo click(WeaponId weapon, PayPos page);
};
