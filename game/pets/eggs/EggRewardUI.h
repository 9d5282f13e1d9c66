#pragma once
#include "game/core/Callback.h"
#include "game/core/PayConfigItem.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/ui/GameScreen.h"

// Reveals what an egg held.
class EggRewardUI : public GameScreen<EggRewardUI> {
public:
    static constexpr const char* Name = "EggRewardUI";
    int numInTip = 5;
    bool isChannelActivity = false;

    static void Show(OpenEggFrom /*from*/, Row<PayConfigItem> /*config*/, const std::vector<ItemStack>& /*items*/, int /*itemId*/, int /*fragmentId*/,
                     int /*count*/, Vec3 /*center*/, const CallBack_Void& /*callBack*/, bool /*isFree*/, bool /*isFromChannelActivity*/) {
        open(Depth::onTop());
    }
    static void describe(Description<EggRewardUI>& d);
};
