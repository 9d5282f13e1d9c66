#pragma once
#include "engine/scene/Component.h"

// Lays a row of coins along the spline beside it, and takes back what is left of it.
class CoinCreated : public Component {
public:
    int coinCount = 0;
    bool isFruit = false, closeFruit = false;
    void Create();
    static void Reset();               // a run begins: fruit is drawn anew
    static void describe(Description<CoinCreated>& d);
};
