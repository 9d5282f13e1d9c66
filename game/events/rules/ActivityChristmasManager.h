#pragma once
#include "engine/scene/Component.h"
#include "game/events/rules/TreeTools.h"

// The money tree: its settings, which the boot scene holds, its power, and the tools found on the road.
class ActivityChristmasManager : public Component {
public:
    static constexpr int ConstBucketID = 1320, ConstMagnifierID = 1321, ConstSpadeID = 1322;
    static Ref<ActivityChristmasManager> instance;

    int TreePowerMax = 100, TreePowerStart = 10;
    int TreePowerDecreaseSpeed = 10;  // what one shake takes
    int BucketPowerAdd = 0, MagnifierPowerAdd = 0, SpadePowerAdd = 0;
    int TreePowerIncreaseSpeed = 0, ConstCoinNumPerPower = 0, TreeToolDispatchRateSpade = 0;  // not used

    // Of a hundred enemies so many, and one, leave a tool. Which one is drawn from 0 to 99: below the first
    // number the can, below the second the magnifier, else the spade.
    int TreeToolDropRation = 0;
    int TreeToolDispatchRateBucket = 0, TreeToolDispatchRateMagnifier = 0;

    int nCurrTreePower() const;
    void setCurrTreePower(int power);  // saved at once
    void AddTool(ETreeToolType type, int count);
    static bool isItemIDbeTool(int itemId) { return itemId >= ConstBucketID && itemId <= ConstSpadeID; }

    void created() override;
    static void describe(Description<ActivityChristmasManager>& d);
};
