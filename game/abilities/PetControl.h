#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;

// The pet that runs beside the hero: it moves as he does and plays its skill.
class PetControl : public Component {
public:
    Ref<Node> petTrans;                // its figure
    Ref<ClipPlayer> ani;
    std::string selectedName, standName;
    bool isRunTutorial = false, isUIEvent = false;

    void Initalization();
    void AutoFit(int level);           // message of the model store: its stage
    void PlayRun();
    void PlayJump();
    void PlaySlide();
    void PlayLeft();
    void PlayRight();
    bool ReleaseSkill(bool ignoreSkillCamera, bool autoRelease, int count, float interval, float duration);    // false: not now
    void InitRunTutorial();
    bool CheckRunTutorial() const { return isRunTutorial || isUIEvent; }
    static void describe(Description<PetControl>& d);
};
