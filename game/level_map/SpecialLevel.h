#pragma once
#include "engine/scene/Component.h"
#include "game/level_map/rules/ModelLevel_SpecialData.h"
class Label;
class ScaleTween;
class Sprite;
struct EnterSpecialLevel;

// A place beside the trail that leads to a level of its own. It falls from the sky when the player reaches
// it and waits for him however long he takes. Once entered it shrinks away, for good or into a gas
// station: a short cut to the screen of the hero, the pet or the weapon. It is a button called "special"
// and the number of the level beside it; its copy in a guide is "specialGuide".
class SpecialLevel : public Component {
public:
    static constexpr const char* EndTime = "Special_Level_EndTime";  // the beginning of its saved keys
    static bool isGone(const ModelLevel_SpecialData& data);

    // With a `shader` it is the copy that a guide shows before that shade.
    void showLevel(const ModelLevel_SpecialData& data, float xPosition, Ref<Node> shader = {});
    void endGuide();  // takes the shade and itself away

    void OnClickButton();
    void OnClickGasStation();
    void GotoPetPage();
    void GotoRolePage();
    void GotoWeaponPage();

    void TrueShow();
    void PlayDestroyTween();
    void OnDestroyTweenFinish();
    void ShowGasStationTween();
    void RefreshGasStation();
    void DestroySelf();
    void ChangeXingxi() { xingxi->setActive(!xingxi->active()); }

    void created() override;
    void frameStep(float) override;
    static void describe(Description<SpecialLevel>& d);

private:
    enum Progress { Entered = -1, Waiting = 0, Finished = 1 };
    static Progress progressOf(int levelId);
    void save(Progress progress) const;
    void OnEnterSpecialGame(EnterSpecialLevel& event);

    void appear(float xPosition);
    void swallow();

    Ref<Node> button, liuxing_left, liuxing_right, body, hit, gasStation, xingxi;
    Ref<Label> levelName;
    Ref<Sprite> levelSprite;
    Ref<ScaleTween> tweenScale, gasTween;
    ModelLevel_SpecialData data;
    Ref<Node> shader;
    bool canClick = true, isShowXingxi = true;
};
