#pragma once
#include "game/core/Callback.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/ui/GameScreen.h"

// Sells the two eggs.
class OpenEggUI : public GameScreen<OpenEggUI> {
public:
    static constexpr const char* Name = "OpenEggUI";

    static void Show(const OpenEggParam& /*param*/, int depth = -1, const CallBack_Void& /*callback*/ = {}) {
        open(depth < 0 ? Depth::onTop(1000) : depth);
    }
    static void describe(Description<OpenEggUI>& d);
};
