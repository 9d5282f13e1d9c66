#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/run_end/RunPanel.h"
#include "game/ui/GameScreen.h"

class Button;
class Sprite;
class UIBox;

// The settlement of an older run: it grants the coins, opens the reward box, lists the last run missions and leads back to
// the hero screen.
class UIGameAccount : public GameScreen<UIGameAccount, RunPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameAccountPanel;
    static void Show();

    void onBackMenu();
    void OnClose() override { onBackMenu(); }
    void onRank();
    void onAgain() { onBackMenu(); }
    void onClickToUpdate();
    void missionShow();  // starts to reveal the mission rows one by one

    void enabled() override;
    static void describe(Description<UIGameAccount>& d);

private:
    void listMissions();
    void ResetBoxOpening();
    void ShineflashOver();  // reveals the next row

    Ref<Button> update;
    Ref<Sprite> levelup, level;
    Ref<Node> Gamemissions;
    Ref<UIBox> box;
};
