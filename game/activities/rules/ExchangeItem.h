#pragma once
#include "game/core/Ids.h"

template <class T> class Description;

// One offer of the fragment exchange, from the table "exchange_config": so many of one item buy one of another.
struct ExchangeItem {
    enum Outcome { Exchanged, Owned, TooFew };

    int itemId = 0, rewardItemId = 0, amount = 0;

    bool givesWeapon() const;
    bool isOwnedWeapon() const;  // a weapon is exchanged only once
    bool isPossible() const;
    PetId neededFor() const;  // the missing pet that these fragments call, which is worth far more than the reward
    Outcome exchange() const;

    static const char* broken(const ExchangeItem& row);
    static void describe(Description<ExchangeItem>& d);
};
