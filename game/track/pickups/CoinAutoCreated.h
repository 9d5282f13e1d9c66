#pragma once
#include "game/track/pickups/CoinCreated.h"

// A row that a piece of road brings along: it is laid when the piece is, and a fruit never slips in.
class CoinAutoCreated : public CoinCreated {
public:
    void OnCreate();
    static void describe(Description<CoinAutoCreated>& d);
};
