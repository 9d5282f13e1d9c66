#include "game/older/run/UIGameTools.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/run/UIGameRun.h"
#include "game/run_screens/display/FingerTrail.h"
#include <utility>

static constexpr int NOTE_TIP = 4, FIRST_ATTACK_TIP = 5, LAST_ATTACK_TIP = 7;  // the plain tips come before them
static constexpr float TIP_PAUSE = 0.5f, DIGIT_WIDTH = 50;

void UIGameTools::created() {
    self = this;
    resetPlayerTuowei(Older::hero());
}
void UIGameTools::resetPlayerTuowei(int hero) {
    trail->resetPlayerTuowei(hero);
    Older::ui().setoperateEffectionObj(&trail->node());
}

static UIGameTools::TipKind kindOf(int tip) {
    using enum UIGameTools::TipKind;
    return tip < 0 || tip > LAST_ATTACK_TIP ? NoTip : tip < NOTE_TIP ? PlainTip : tip == NOTE_TIP ? NoteOnly : AttackTip;
}

void UIGameTools::frameStep(float dt) {
    if (Older::ui().getState() == GS_GAME_PAUSE)
        TutorialsCheck(NoTip, -1);
    if (Older::ui().getState() != GS_GAME_RUN)
        return;
    for (int index = 0; index < UIGameRun::TOOLS; ++index)
        updateBackFillAmount(index);
    for (int index = 0; index < Older::SLOTS; ++index)
        updateSkillFillAmount(index);
    skillrefresh = false;
    const int tip = Older::ui().getTipsShowIndex();
    TutorialsCheck(kindOf(tip), tip);
    hurtRedShineCheck();
    updateComBoCheck(dt);
}
// Over the last tool, which works at once, runs the clock of the first.
void UIGameTools::updateBackFillAmount(int index) {
    const float left = Older::ui().getToolsUseTime(UIGameRun::toolOf(index == UIGameRun::TOOLS - 1 ? 0 : index)),
                whole = float(Older::tables().tool(index + 1).toolsUseTime);
    gameTools[std::size_t(index)]->fill = left > 0 && left < whole ? left / whole : 0;
}

void UIGameTools::updateSkillFillAmount(int index) {
    if (skillrefresh)
        gameSkills.at(std::size_t(index))->fill = 1 - float(UIGameRun::instance->energy()) / UIGameRun::FULL_ENERGY;
}

// --- Tips ---

void UIGameTools::TutorialsCheck(int kind, int index) {
    int number = 0;
    for (const Ref<Node>& tip : tips)
        tip->setActive(number++ == index && kind == PlainTip);
    number = FIRST_ATTACK_TIP;
    for (const Ref<Node>& tip : attacktips) {
        const bool shown = number++ == index && kind == AttackTip;
        if (shown && !tip->active())
            run(delay_(tip));
        tip->setActive(shown);
    }
    wenbenDesc->setActive(kind == AttackTip);
}
void UIGameTools::Tutorial(int index) { run(delay_(attacktips.at(std::size_t(index)))); }
Routine UIGameTools::delay_(Ref<Node> tip) {
    const Ref<Node> effect = tip->child(particleName.at(std::size_t(Older::hero())));
    effect->setActive(false);
    AWAIT(seconds(TIP_PAUSE));
    tip->eachBelow<Tween>([](Tween& tween) {
        tween.rewind();
        tween.stop();
    });
    AWAIT(seconds(TIP_PAUSE));
    Tween::restartBelow(*tip);
    effect->setActive(true);
}

// --- Hits ---

void UIGameTools::hurtRedShineCheck() {
    if (!Older::ui().isRoleHurt())
        return;
    Older::ui().setRoleHurt(false);
    hurtEffect->node().setActive(true);
    hurtEffect->restart();
}
void UIGameTools::TweenOver() { hurtEffect->node().setActive(false); }

void UIGameTools::updateComBoCheck(float dt) {
    const int count = Older::ui().getComboValue();
    if (Older::ui().isComboTime() && (count < combos || count < 2))
        hideCombo();
    else if (Older::ui().isComboTime() && count != combos)
        showCombo(count);
    else if (combos > 0 && (Combo_curshowTime += dt) > comboShowtime)
        hideCombo();
}
void UIGameTools::showCombo(int count) {
    combos = count;
    Combo_curshowTime = 0;
    const std::string digits = textOf("{}", count > 999 ? 999 : count);
    std::size_t place = 0;
    for (Node& digit : comboNum->children()) {
        digit.component<Sprite>()->setPicture(place < digits.size() ? textOf("combo_{}", digits[place]) : "");
        digit.setLocalPosition({(float(place++) - float(digits.size() - 1) / 2) * DIGIT_WIDTH, 0, 0});
    }
    combo->setActive(true);
    comboNum->component<ScaleTween>()->restart();
}
void UIGameTools::hideCombo() {
    combos = -1;
    TweenAlphaOver();
    Older::ui().setComboTime(false);
}

void UIGameTools::describe(Description<UIGameTools>& d) {
    FIELDS(d, gameTools, gameSkills, tips, attacktips, particleName, comboShowtime);
    CHILDREN(d, wenbenDesc, combo, comboNum, hurtEffect, trail);
    MESSAGES(d, TutorialTweenOver, TutorialTweenOver1, TutorialTweenOver2, TweenOver);
}
