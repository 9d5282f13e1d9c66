#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// The rank list.
class RankUIV2 : public GameScreen<RankUIV2> {
public:
    static constexpr const char* Name = "RankUI";

    static void Show(const std::string& /*fromName*/, const CallBack_Void& /*onCloseEvt*/, int priority) { open(priority); }
    static void describe(Description<RankUIV2>& d);
};
