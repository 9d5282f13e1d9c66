#pragma once
#include "engine/scene/Component.h"

struct SplineData;

// A row of coins along the path beside it; now and then one of them is a fruit. Hidden, it takes back what
// is left of it.
class CoinCreated : public Component {
public:
    int coinCount = 0;
    bool isFruit = false, closeFruit = false;  // fruit only; never one
    void Create();                             // lays the row
    void Create(const SplineData& row);        // with this path, and all that a road's layout says of it
    static void Reset();                       // a run begins, or a fruit has shown: the next one is some rows away
    void disabled() override;
    static void describe(Description<CoinCreated>& d);

protected:
    void lay(int fruit);  // at that place of the row; -1: at none
private:
    void layFruit(Point place);
    void takeBack();
    int row = 0;
    std::vector<Ref<Node>> fruits;
};
