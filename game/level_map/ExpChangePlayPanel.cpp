#include "game/level_map/ExpChangePlayPanel.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sounds/UIMusicManager.h"

static constexpr float SWELLS_TO = 1.5f, SETTLES = 0.4f;  // the badge at a new level; seconds

void ExpChangePlayPanel::Show(int nBegTrainLevel, int nEndTrainLevel, float begRation, float EndRation, const CallBack_Void_B& callback) {
    logInfo("---------------开始等级={}; 结束等级={}; 开始进度={}; 结束进度={}", nBegTrainLevel, nEndTrainLevel, begRation, EndRation);
    const Ref<ExpChangePlayPanel> screen = open();
    screen->callBackFunc = callback;
    screen->nBegLevel = nBegTrainLevel;
    screen->nEndLevel = nEndTrainLevel;
    screen->mBegRation = begRation;
    screen->mEndRation = EndRation;
    screen->ShowPage();
}
void ExpChangePlayPanel::ShowPage() {
    CurTrainLevel->setText(textOf("{}", nBegLevel));
    RationSprite->fill = mBegRation;
    endRoutines();
    run(updateProgressBarAnim(mEndRation));
}

// The bar of the highest level ends full: there is none to count up to.
Routine ExpChangePlayPanel::updateProgressBarAnim(float target) {
    int level = nBegLevel;
    for (float at = RationSprite->fill; at < target;) {
        at = min(at + fStep, target);
        if (at >= 1 && level < nEndLevel) {
            at -= 1;
            target -= 1;
            CurTrainLevel->setText(textOf("{}", ++level));
            celebrate();
        }
        RationSprite->fill = min(at, 1.0f);
        AWAIT(nextFrame());
    }
}
void ExpChangePlayPanel::celebrate() {
    badge->setLocalScale(SWELLS_TO);
    ScaleTween::begin(*badge, {1, 1, 1}, SETTLES, Ease::OutBack);
    badge->eachBelow<Particles>([](Particles& sparks) { sparks.restart(); });
    UIMusicManager::instance->PlayNoteRoleUpgrade();
}

void ExpChangePlayPanel::leave(bool stays) {
    hide();
    std::exchange(callBackFunc, {})(stays);
}
void ExpChangePlayPanel::OnClickTrain() {
    leave(false);
    ModelLevel_Interface::getInterface()->ShowTrainUI(true);
}

void ExpChangePlayPanel::describe(Description<ExpChangePlayPanel>& d) {
    FIELDS(d, fStep);
    CHILDREN(d, CurTrainLevel, RationSprite, badge);
    MESSAGES(d, OnClickTrain);
}
