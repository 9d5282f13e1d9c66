#pragma once
#include "game/core/Ids.h"
#include "game/older/levels/OlderLevelScreen.h"
#include "game/ui/GameScreen.h"

class Label;
struct ItemCountChangeEvent;

// The older screen before a level: it describes the level, unlocks it for diamonds and starts it. Once, it leads the player
// to his first weapon.
class ModelLevel_LevelDesc : public GameScreen<ModelLevel_LevelDesc, OlderLevelScreen> {
public:
    static constexpr const char* Name = "LevelDescPanel";
    static void Show(LevelId level);

    void onPlay();
    void onAnother();
    void OnClose() override;
    void FreshStarsCallBack(bool result, int addNum, int);  // after a top-up

    void setUp() override;
    void disabled() override;
    void refresh() override;
    static void describe(Description<ModelLevel_LevelDesc>& d);

private:
    void Flush();
    void showStars();
    void showLock();
    void OnItemChange(ItemCountChangeEvent& event);

    Ref<Label> levelID_name, cost, curLevelState, LockInformation, note;
    Ref<Node> LockObj, mFinger;
    int collectWeaponLevelId = 4;
    bool isGuidUpgrade = false;
};
