#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/level_map/rules/EMissionType.h"
class Label;
class ProgressBar;
class Shout;
class Sprite;
class Tween;
struct LevelMission;

// The level's goal on the display of a run: "12/30", or the time that is left. The icon of each thing that counts
// flies into it. Runs without a goal hide it.
class MissionLine : public Component {
public:
    void init(Row<LevelMission> mission);
    void showSuccess();

    void created() override { pulse = {this, &MissionLine::PlayTaskAnima}; }
    void frameStep(float) override;
    static void describe(Description<MissionLine>& d);

private:
    void showProgress();
    void showCountdown();
    void showFinds();
    void PlayTaskAnima();
    void makeRoom();
    Ref<Node> line, boss;  // the second: a boss's life, below which the line stands while it is shown
    Ref<Sprite> icon, fill;
    Ref<Label> labTarget, labFinds;
    Ref<ProgressBar> bar;
    Ref<Tween> tick;
    Ref<Shout> success;
    CallBack_Void pulse;  // kept, because making one allocates
    EMissionType type{};
    int shown = -1, total = -1, finds = -1;
    int seconds = 0;          // that the level gives; they are shown until the countdown begins
    bool isCounting = false;  // before that the cell with the time is 0, as it is when the time is up
};
