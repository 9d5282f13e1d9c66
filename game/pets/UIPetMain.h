#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/pets/rules/PetEnums.h"
#include "game/ui/GameScreen.h"

// The pet screen.
class UIPetMain : public GameScreen<UIPetMain> {
public:
    static constexpr const char* Name = "UIPetMain";

    static void Show(EnterPetFrom /*from*/, PetId /*petId*/, HeroId /*heroId*/, int depth = -1, bool /*isFromRoleUI*/ = false,
                     const CallBack_Void& /*callBack*/ = {}, const CallBack_Void& /*callBack2*/ = {}) {
        open(depth < 0 ? Depth::onTop(1500) : depth);
    }
    static void describe(Description<UIPetMain>& d);
};
