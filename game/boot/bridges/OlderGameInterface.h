#pragma once
#include "game/boot/bridges/GameInterface.h"

// What a run asks of the screens, when the older ones are chosen: its display is their run panel, which notices a death
// by itself.
class OlderGameInterface : public GameInterface {
public:
    void ShowGameRunPanel() override;
    void ShowUIGameRun(bool shown) override;
    void SetTipsShowIndex(int index) override;
    int GetTipsShowIndex() override;
    void SetEffectionActive(bool active) override;
    void SetEffectionPosition(Vec3 ofCanvas) override;
    void ShowLostLifeUI(Point at, int lost) override;
    void changeDefenseModelValue(float value) override;
    void OnPlayerDie() override;
};
