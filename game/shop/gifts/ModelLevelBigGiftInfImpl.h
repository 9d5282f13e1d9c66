#pragma once
#include "game/level_map/ModelLevel_BigGiftsInterface.h"
#include "game/shop/gifts/UIBigGifts.h"

// Pushes the warrior gift when the level map opens, as often as the server allows. The hero screen gives the map one.
class ModelLevelBigGiftInfImpl : public ModelLevel_BigGiftsInterface {
public:
    bool ShowEnterChooseLevelBigGifts(bool) override {
        if (!UIBigGifts::push(BigGiftsShowPostion::EnterChooseLevel))
            return false;
        UIBigGiftsManager::current().isFirstFromRolePanel = false;
        return true;
    }
};
