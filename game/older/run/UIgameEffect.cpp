#include "game/older/run/UIgameEffect.h"
#include "engine/base/Ease.h"
#include "engine/base/Text.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/facade/RunDisplay.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/missionType.h"
#include "game/older/Older.h"
#include "game/older/OlderPrice.h"
#include "game/older/run/ChaseKillPanel.h"
#include "game/older/run/MissionBanner.h"
#include "game/older/run/UIGameRun.h"
#include "game/sounds/MusicManager.h"

static constexpr int MOST_COINS = 10, MOST_NUMBERS = 30, SILENT_STORY = 1, STAGES = 8, CHASE_BUTTON = 1;
static constexpr Vec3 NARRATOR_IN{95, 237, 0}, NARRATOR_OUT{-450, 237, 0}, HERO_IN{435, 125, 0}, HERO_OUT{1100, 125, 0}, HERO_RESTS{1100, 89, 0};
static constexpr OlderPrice CHASE_KILL{OlderPrice::Diamonds, 10};
static constexpr Vec3 GAIN_RISE{0, 100, 0}, COIN_HOP{0, 90, 0}, WHOLE{1, 1, 1};
static constexpr float SLIDE = 0.3f, SETTLE = 0.35f, COIN_TIME = 0.5f, COIN_SCALE = 3, NUMBER_TIME = 0.9f, TITLE_STAY = 2, TITLE_LEAVES = 0.5f,
                       MISSION_STAY = 2;

static void restartTweens(Node& node) {
    node.setActive(true);
    Tween::restartBelow(node);
}
static void say(Node& box, std::string_view words) { box.componentBelow<Label>()->setText(words); }
static void hideChildren(Node& pool) {
    for (Node& entry : pool.children())
        entry.setActive(false);
}

// A hidden child of the pool, or a new one; null if all are busy.
static Ref<Node> freeEntry(Node& pool, const char* layout, int most) {
    for (Node& entry : pool.children())
        if (!entry.active())
            return &entry;
    return pool.children().count() < most ? Templates::current().copy(layout, pool, false) : nullptr;
}

void UIgameEffect::created() {
    instance = this;
    chasedistance = Older::ui().MaxChaseAfterdistance;
    Older::ui().setReadyTime(readyAttack->component<PositionTween>()->duration);
    Older::ui().setWarningTime(LevelUpWarning->component<PositionTween>()->duration);
    _FlushAll();
}
// Hiding the panel ends the routines that would have hidden these.
void UIgameEffect::enabled() {
    hideChildren(*coins);
    hideChildren(*numbers);
    xiaLaKuang->setActive(false);
    hideDialogue();
}
void UIgameEffect::frameStep(float) {
    NimUIInterface& ui = Older::ui();
    checkNumbers();
    if (ui.getIsSkillAddTime()) {
        UIGameRun::instance->addMp(ui.getEnemyDiedAddValue());
        UIGameRun::instance->CheckMPUpdate();
        ui.setEnemyDiedAddValue(0);
        ui.SetSkillAddTime(false);
    }
    checkStory();
    if (ui.GetLeftBtnIndex() == CHASE_BUTTON)
        chase->PlayChaseAfterIn();
    ui.SetLeftBtnIndex(-1);
    ui.SetSystemTipsIndex(-1);
    checkChase();
    checkWarnings();
}

// --- Numbers and bursts ---

void UIgameEffect::checkNumbers() {
    NimUIInterface& ui = Older::ui();
    if (const int gain = ui.getCheckAddHP(); gain > 0) {
        ui.setCheckAddHp(0);
        PositionTween& rise = *RoleAddBlood->component<PositionTween>();
        rise.from = ui.getAddHPPosition();
        rise.to = rise.from + GAIN_RISE;
        RoleAddBlood->eachBelow<Tween>([&](Tween& tween) { tween.duration = addHpShowTime; });
        say(*RoleAddBlood, textOf("+{}", gain));
        restartTweens(*RoleAddBlood);
    }
    if (ui.getIsBombCoin()) {
        ui.setBombCoin(false);
        if (const Ref<Node> coin = freeEntry(*coins, "screens/older/parts/coin_burst", MOST_COINS))
            run(PlayCoinChange(coin, ui.GetBombCoinPosition()));
    }
    if (ui.getBiaoXue()) {
        ui.setBiaoXue(false);
        biaoxueAnim->node().setActive(true);
        biaoxueAnim->node().setLocalPosition(ui.GetBiaoXuePosition());
        biaoxueAnim->restart();
    }
    if (const int damage = ui.getHpdropValue(); damage > 0) {
        ui.setHpdropValue(0);
        if (const Ref<Node> number = freeEntry(*numbers, "screens/older/parts/damage", MOST_NUMBERS)) {
            number->setLocalPosition(ui.HpDropP);
            run(PlayJianxueValue(number, damage));
        }
    }
}
Routine UIgameEffect::PlayCoinChange(Ref<Node> coin, Vec3 at) {
    coin->setActive(true);
    coin->setLocalPosition(at);
    coin->setLocalScale(1);
    PositionTween::begin(*coin, at + COIN_HOP, COIN_TIME, Ease::OutBack);
    ScaleTween::begin(*coin, WHOLE * COIN_SCALE, COIN_TIME);
    AWAIT(seconds(COIN_TIME));
    coin->componentBelow<Particles>()->restart();
    PositionTween::beginInWorld(*coin, coinp->worldPosition(), COIN_TIME);
    ScaleTween::begin(*coin, WHOLE, COIN_TIME);
    AWAIT(seconds(COIN_TIME));
    coin->setActive(false);
    NimUIInterface::gameInterface->AddCoin();
}
Routine UIgameEffect::PlayJianxueValue(Ref<Node> number, int value) {
    say(*number, textOf("{}", value));
    restartTweens(*number);
    AWAIT(seconds(NUMBER_TIME));
    number->setActive(false);
}

// --- The story ---

void UIgameEffect::checkStory() {
    NimUIInterface& ui = Older::ui();
    if (const int stage = ui.getXiaLaKuang(); stage >= 0 && stage < STAGES) {
        say(*xiaLaKuang, UIconfig::Xiala_ZiTips[stage]);
        endRoutines("PlayXialaKuang");
        run(PlayXialaKuang());
    }
    ui.setXiaLaKuang(UIStoryType::Story_Null);

    const int step = ui.isTimeToInstructGame();
    if (step == -1)
        return;
    ui.setInstructGame(-1);
    if (step != SILENT_STORY && MusicManager::self)
        MusicManager::self->PlayGameInfoMusic(step);
    say(*narrator, UIconfig::JuQingTxt(step, 0));
    say(*heroSays, UIconfig::JuQingTxt(step, Older::hero() + 1));
    heroSays->child("Texture")->component<Sprite>()->setPicture(textOf("hero{}_large", Older::heroItem()));
    endRoutines("PlayRoleDialog");
    hideDialogue();
    run(PlayRoleDialog());
}
Routine UIgameEffect::PlayXialaKuang() {
    restartTweens(*xiaLaKuang);
    AWAIT(seconds(TITLE_STAY));
    xiaLaKuang->component<PositionTween>()->playBack();
    AWAIT(seconds(TITLE_LEAVES));
    xiaLaKuang->setActive(false);
}
Routine UIgameEffect::PlayRoleDialog() {
    UIGameRun::instance->showTools(false);
    narrator->setActive(true);
    PositionTween::begin(*narrator, NARRATOR_IN, SLIDE);
    AWAIT(seconds(StayTime + SLIDE));
    UIGameRun::instance->showTools(UIGameRun::instance->isToolsShow);
    heroSays->setActive(true);
    PositionTween::begin(*heroSays, HERO_IN, SLIDE);
    PositionTween::begin(*narrator, NARRATOR_OUT, SLIDE);
    AWAIT(seconds(SETTLE));
    narrator->setActive(false);
    AWAIT(seconds(StayTime));
    PositionTween::begin(*heroSays, HERO_OUT, SLIDE);
    AWAIT(seconds(SETTLE));
    hideDialogue();
}
void UIgameEffect::hideDialogue() {
    if (narrator->active() && UIGameRun::instance)
        UIGameRun::instance->showTools(UIGameRun::instance->isToolsShow);
    narrator->setLocalPosition(NARRATOR_OUT);
    if (heroSays->active())  // else it stays where it rests
        heroSays->setLocalPosition(HERO_OUT);
    narrator->setActive(false);
    heroSays->setActive(false);
}

// --- Warnings ---

// A request waits while its banner is still shown.
void UIgameEffect::checkWarnings() {
    NimUIInterface& ui = Older::ui();
    if (ui.getWarning() != warning->active())
        ui.getWarning() ? restartTweens(*warning) : warning->setActive(false);
    if (ui.getReadyAttack() && !readyAttack->active()) {
        restartTweens(*readyAttack);
        ui.setReadyAttack(false);
    }
    if (ui.getWarningTimeNow() && !LevelUpWarning->active()) {
        restartTweens(*LevelUpWarning);
        ui.setWarningTimeNow(false);
    }
}
void UIgameEffect::hideOwner(Tween& finished) { finished.node().setActive(false); }

// --- Mission and chase ---

void UIgameEffect::reSetMission(const UIGameMisson& mission) { MissionSystem->reSetMission(mission); }
void UIgameEffect::refreshMissionNum(int number) { MissionSystem->refreshMissionNum(number); }
Routine UIgameEffect::Missiondelay(Ref<PositionTween> tp) {
    AWAIT(seconds(MISSION_STAY));
    tp->playBack();
}

void UIgameEffect::checkChase() {
    if (std::exchange(Older::ui().isNewChase, false))
        chasedistance = Older::ui().MaxChaseAfterdistance;
    if (!chase->isOffered())
        return;
    const int left = Older::ui().getChaseAfterDistance(), whole = Older::ui().MaxChaseAfterdistance;
    checkChaseAfter_process(whole - left, whole);
    if (left == 0 && std::exchange(chasedistance, 0) > 0)
        chase->ChaseAfter();
}
void UIgameEffect::checkChaseAfter_process(int curDistance, int MaxDistance, bool /*forceReset*/) {
    chase->checkChaseAfter_process(curDistance, MaxDistance);
}
void UIgameEffect::ClickDiJiZhuiSha() {
    if (chase->isOffered() && Older::ui().getChaseAfterDistance() > 0 && CHASE_KILL.pay())
        ChaseAfterRun();
}
void UIgameEffect::ChaseAfterRun() {
    chase->PlayClickChaseAfter();
    Older::ui().RunClickLeft_DiJiZhuiSha();
}
void UIgameEffect::reset_ChaseAfter() { chase->reset_ChaseAfter(); }

// --- The left buttons ---

Routine UIgameEffect::offerLeftButton(Ref<Node> button) {
    restartTweens(*button);
    AWAIT(seconds(SLIDE + shieldTime));
    AWAIT(PlayClickLeftBtns(button));
}
Routine UIgameEffect::PlayClickLeftBtns(Ref<Node> button) {
    button->component<PositionTween>()->playBack();
    AWAIT(seconds(SLIDE));
    button->setActive(false);
}
void UIgameEffect::ClickYiJiBiSha(Button& button) {
    run(PlayClickLeftBtns(&button.node()));
    Older::ui().RunClickLeft_YiJiBiSha();
}
void UIgameEffect::ClickProtect(Button& button) {
    run(PlayClickLeftBtns(&button.node()));
    Older::ui().RunClickLeft_protect();
}

Routine UIgameEffect::PlayYiJiBiSha(Ref<Node> banner) {
    constexpr float SMALL = 0.3f, OPENING = 1, GROWTH = 0.2f;
    for (Node& glyph : banner->children()) {
        glyph.setLocalScale(SMALL);
        glyph.setActive(true);
    }
    AWAIT(seconds(OPENING));
    for (Node& glyph : banner->children()) {
        ScaleTween::begin(glyph, WHOLE, GROWTH);
        AWAIT(seconds(YJBS_ComeOutTime));
    }
    AWAIT(seconds(YJBS_delayTime));
    hideChildren(*banner);
    Older::ui().SetYiJiBiSha(true);
}

// --- Resets ---

void UIgameEffect::_FlushAll() {
    Older::ui().setSkillNone(Older::ui().getCurrentMissionTypeValue(Older::hero(), missionType::Mission_EitherskillOpen) == 0);
    endRoutines();
    biaoxueAnim->node().setActive(false);
    hideDialogue();
    heroSays->setLocalPosition(HERO_RESTS);  // the next dialogue lifts him while he slides in
    hideChildren(*numbers);
}
void UIgameEffect::reset() {
    endRoutines();
    enabled();
    heroSays->setLocalPosition(HERO_OUT);
    Older::ui().setXiaLaKuang(UIStoryType::Story_Null);
    reset_ChaseAfter();
}
void UIgameEffect::resetDictionary() {
    hideChildren(*coins);
    hideChildren(*numbers);
    for (const Ref<Node>& banner : {readyAttack, LevelUpWarning, warning})
        banner->setActive(false);
}

void UIgameEffect::describe(Description<UIgameEffect>& d) {
    FIELDS(d, addHpShowTime, YJBS_delayTime, YJBS_ComeOutTime, shieldTime, StayTime);
    CHILDREN(d, coins, numbers, coinp, RoleAddBlood, xiaLaKuang, narrator, heroSays, readyAttack, LevelUpWarning, warning, biaoxueAnim, chase,
             MissionSystem);
    MESSAGES(d, ClickYiJiBiSha, ClickProtect, ClickDiJiZhuiSha, hideOwner);
}
