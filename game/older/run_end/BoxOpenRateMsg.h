#pragma once
#include "engine/scene/Component.h"
#include "game/older/run_end/UIBoxConfig.h"

class Json;

// The odds of the reward box, by the number of chests collected in the run. The server can replace them.
class BoxOpenRateMsg : public Component, public UIBoxConfig {
public:
    static inline Ref<BoxOpenRateMsg> instance;

    struct Reward {
        int type = 0, count = 0;
    };  // type 0: coins; 1 to 5: cyan, red, green, blue and yellow runes
    static Reward getBoxReward(int goodsId);

    int levelFor(int chests) const;                    // −1 if no level takes so many
    Reward draw(int gift, int level, int roll) const;  // roll: 1 to 100
    void InitDropListTable(const Json& table);

    void created() override { instance = this; }
    static void describe(Description<BoxOpenRateMsg>& d);

private:
    int BoxNumberopen[LEVELS] = {5, 10, 15, 20, 25, 9999};  // up to so many chests
    int BoxOpenRate[GIFTS][LEVELS][GOODS] = {
        // percent
        {{0, 0, 0, 0, 0, 0, 0, 100}, {0, 50, 40, 10}, {0, 40, 30, 20, 10}, {0, 30, 20, 30, 20}, {0, 20, 20, 30, 20, 10}, {0, 0, 10, 30, 30, 30}},
        {{100},
         {65, 0, 0, 0, 0, 0, 20, 0, 5, 0, 5, 0, 5},
         {30, 0, 0, 0, 0, 0, 15, 5, 15, 5, 10, 5, 10, 5},
         {0, 0, 0, 0, 0, 0, 10, 10, 10, 10, 15, 10, 15, 10, 5, 5},
         {0, 0, 0, 0, 0, 0, 0, 15, 0, 20, 10, 15, 15, 10, 10, 5},
         {0, 0, 0, 0, 0, 0, 0, 10, 0, 15, 10, 10, 15, 15, 15, 10}}};
};
