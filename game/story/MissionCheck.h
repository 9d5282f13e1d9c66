#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/level_map/rules/LevelMission.h"
#include <optional>
class Label;
class PositionTween;
class Sprite;
struct MissionEvent;

// The banners of a level's mission: two boxes that pass each other and name it, and banners for its end.
// StoryInterface says what to show. The display celebrates a success by itself, so only the failed banner
// is started from here; the complete and reward banners run once their tweens are played.
class MissionCheck : public Component {
public:
    static inline Ref<MissionCheck> self;

    void ShowMissionInfo();     // announces the current run's mission; the same one twice in a row only once
    void CheckMissionSystem();  // after a mission's end. The next one that it announces is always of the map, also in the partner edition
    void reSetMission(const LevelMission& shown);
    void refreshMissionNum(int number) { premissionValue = number; }
    void OnMissionStatueChange(MissionEvent& event);

    // Called at the ends of the banners' tweens.
    void missionMoveOver() { showBoxes(false); }
    void missionFailedOver();
    void missionCompleteOver();
    void rewardsAlphaOver();

    void MissionCompleteplay();  // the complete banner leaves
    void resetMission() { cancel(&MissionCheck::MissionCompleteplay); }
    Routine Missiondelay(Ref<PositionTween> tp);  // plays it backwards after two seconds

    void created() override { self = this; }
    static void describe(Description<MissionCheck>& d);

private:
    void announce(const Row<LevelMission>& named);
    void showBoxes(bool shown);
    Ref<PositionTween> missionlefttorightkuang, missionrighttoleftkuang, missionComplete, missionFailed;
    Ref<Node> missionRewards;
    Ref<Label> target;
    Ref<Sprite> icon;
    float kuangTime = 1, CompleteTime = 1;  // seconds in which the boxes pass, and the failed banner comes in
    std::optional<LevelMission> mission;    // announced last; a level without a mission announces it again
    int preMissionID = -1;                  // announced last
    int premissionValue = 0;
};
