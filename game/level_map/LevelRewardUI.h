#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/core/Ids.h"

// A level's gift: to be taken (`isResult`), or to be looked at. It grows out of `tran`, where there is
// one, and the callback comes once, when it has gone.
class LevelRewardUI : public Component {
public:
    static constexpr const char* Name = "LevelRewardUI";
    static Ref<LevelRewardUI> instnce;
    static void Show(bool isResult, LevelId level, int giftId, const Ref<Node>& tran, const CallBack_Void& callback);
    void Hide() {}
};
