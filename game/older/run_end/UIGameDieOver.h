#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/run_end/RunPanel.h"
#include "game/ui/GameScreen.h"

class Label;
class Sprite;
struct Equipment;

// The panel after the hero's death in an older run. It shows how close the next equipment is, and lets the player continue
// for diamonds, upgrade the hero, or end the run.
class UIGameDieOver : public GameScreen<UIGameDieOver, RunPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameDieOverPanel;
    static void Show();
    // Completes the equipment missions whose conditions are met; UICard shows the last one. Returns whether there was any.
    static bool RefreshItemState();
    static void setMissionComplete(bool complete);  // true shows the card on the settlement

    void FlushAll();
    void OnClose() override;
    void OnContinueGame();
    void OnReviveSuccess();
    void OnEquipItem();
    void OnUpdateHero() { openHeroUpgrade(); }
    void OnGameAgain() { OnClose(); }

    void enabled() override;
    static void describe(Description<UIGameDieOver>& d);

private:
    void UpdateEquipData(const Equipment& equipment);
    void showHint(const Equipment& equipment);

    Ref<Label> continueCost, interpolation, interpolationDesc, interpolationDesc1, equipName;
    Ref<Sprite> roleLevelIcon, EquipIcon;
    Ref<Node> lockObj;
    int ItemId = -1;  // the next equipment; −1 if he has all
};
