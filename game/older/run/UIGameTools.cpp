#include "game/older/run/UIGameTools.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/progress/UIReadData.h"
#include "game/older/run/UIGameRun.h"
#include "game/run_screens/display/FingerTrail.h"
#include <utility>

static constexpr int FIRST_ATTACK_TIP = 5, NO_TIP = -1;
static constexpr float TIP_PAUSE = 0.5f, DIGIT_WIDTH = 50;

void UIGameTools::created() {
    self = this;
    resetPlayerTuowei(Older::hero());
}
void UIGameTools::resetPlayerTuowei(int hero) {
    trail->resetPlayerTuowei(hero);
    Older::ui().setoperateEffectionObj(&trail->node());
}

void UIGameTools::frameStep(float dt) {
    if (Older::ui().getState() == GS_GAME_PAUSE)
        TutorialsCheck(NO_TIP);
    if (Older::ui().getState() != GS_GAME_RUN)
        return;
    for (int index = 0; index < UIGameRun::TOOLS; ++index)
        updateBackFillAmount(index);
    if (std::exchange(skillrefresh, false))
        for (const Ref<Sprite>& clock : gameSkills)
            clock->fill = 1 - float(UIGameRun::instance->energy()) / UIGameRun::FULL_ENERGY;
    TutorialsCheck(Older::ui().getTipsShowIndex());
    hurtRedShineCheck();
    updateComBoCheck(dt);
}
void UIGameTools::updateBackFillAmount(int index) {
    const float left = Older::ui().getToolsUseTime(UIGameRun::toolOf(index)), whole = float(Older::tables().tool(index + 1).toolsUseTime);
    gameTools[std::size_t(index)]->fill = left > 0 && left < whole ? left / whole : 0;
}

// --- Tips ---

void UIGameTools::TutorialsCheck(int index) {
    int number = 0;
    for (const Ref<Node>& tip : tips)
        tip->setActive(number++ == index);
    number = FIRST_ATTACK_TIP;
    for (const Ref<Node>& tip : attacktips) {
        const bool shown = number++ == index;
        if (shown && !tip->active())
            run(delay_(tip));
        tip->setActive(shown);
    }
    wenbenDesc->setActive(index >= FIRST_ATTACK_TIP && index < number);
}
void UIGameTools::Tutorial(Tween& stroke) { run(delay_(&stroke.node())); }
Routine UIGameTools::delay_(Ref<Node> tip) {
    const Ref<Node> effect = tip->child(particleName.at(std::size_t(Older::hero())));
    effect->setActive(false);
    AWAIT(seconds(TIP_PAUSE));
    tip->eachBelow<Tween>([](Tween& tween) {
        tween.rewind();
        tween.stop();
    });
    AWAIT(seconds(TIP_PAUSE));
    tip->eachBelow<Tween>([](Tween& tween) { tween.restart(); });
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
    MESSAGES(d, Tutorial, TweenOver);
}
