#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class RunCombo;

// The display of a run, and the way to its pause. It is made of parts that follow the run's counters by
// themselves: RunCounters, MissionLine, RunCombo.
class GameRunUI : public Component {
public:
    static constexpr const char* Name = "GameRunUI";
    static Ref<GameRunUI> instance;

    static void Show();                            // the run has begun, or goes on
    static void Hide(bool destroy);
    static void showCombo(int count);              // 0 ends it, anything else adds one hit; without a display nothing
    void comboReset() { showCombo(0); }
    void resetPetSKillIconOnly() { initPetSkill({}); }
    void initPetSkill(PetId) {}                    // sets the pet's key up; none: for the one that is along
    void PlayQuenthHelpBtnOutFromScreen() {}
    void ResetQuenthHelpBtnTweenPos() {}
    void OnClickPaueGame();                        // unless the hero is in the midst of something
    void OnClose() { OnClickPaueGame(); }          // the back key

    void created() override;
    void removed() override;
    static void describe(Description<GameRunUI>& d);
private:
    Ref<RunCombo> combo;
};
