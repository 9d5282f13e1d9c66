#pragma once
#include "game/facade/UIPanelNames.h"
#include "game/older/run_end/RunPanel.h"
#include "game/ui/GameScreen.h"

class Label;
class Sprite;
struct Equipment;

// The death in an older run: how near the next equipment is, and the choice to go on for diamonds, to improve the hero or
// to settle the run.
class UIGameDieOver : public GameScreen<UIGameDieOver, RunPanel> {
public:
    static constexpr const char* Name = UIPanelNames::GameDieOverPanel;
    static void Show();
    // Completes the equipment missions that are met; the last one becomes the card. Returns whether there was any.
    static bool RefreshItemState();
    static void setMissionComplete(bool complete);  // true brings the card up on the settlement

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
    int ItemId = -1;  // the next equipment; −1: he has all
};
