#pragma once
#include "engine/scene/Component.h"
class Label;

// What an endless run has brought. Closing it banks that and leads back to the menus.
class ScoreCountUI : public Component {
public:
    static constexpr const char* Name = "ScoreCountUI";
    void RefreshInfo();
    void ShowRank();
    void OnClose();
    void OnRestartGame() { OnClose(); }
    void started() override;
    static void describe(Description<ScoreCountUI>& d);
private:
    Ref<Label> labCoin, labScore, labDistance, labKiller;
};
