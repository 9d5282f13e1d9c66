#include "game/level_map/SpecialLevel.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/decorations/DaXuanWo.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/UIPetMain.h"
#include "game/pets/rules/PetManager.h"

struct SpecialLook {
    const char *name, *picture;
};
static constexpr SpecialLook LOOKS[] = {{"远古遗迹", "special_1"}, {"年兽的宝藏", "special_2"}};  // by typeId
enum Station { ByChance, HeroStation, PetStation, WeaponStation };                                // enterType

static constexpr float FALLS = 0.5f, APPEARS = 0.1f;  // seconds until it stands there: the first time, and later
static constexpr float POPS_IN = 0.3f;
static constexpr double SPARKLES_BELOW = 0.6;                  // on the screen, where 1 is the upper edge of the canvas
static constexpr float PET_BELOW = 0.33f, HERO_BELOW = 0.66f;  // of a draw from 0 to 1
static constexpr int PET_DEPTH = 1500;

// --- What is saved ---

static std::string timeKey(int levelId) { return textOf("{}{}", SpecialLevel::EndTime, levelId); }
static std::string progressKey(int levelId) { return timeKey(levelId) + "Completed?"; }

SpecialLevel::Progress SpecialLevel::progressOf(int levelId) { return Progress(clamp(PlayerUtils::GetInt(progressKey(levelId)), -1, 1)); }
void SpecialLevel::save(Progress progress) const { PlayerUtils::Save(progressKey(data.levelId), int(progress)); }
bool SpecialLevel::isGone(const ModelLevel_SpecialData& data) { return progressOf(data.levelId) == Finished && !data.isDestory; }

void SpecialLevel::created() { GameEventDispatcher::addListener(this, &SpecialLevel::OnEnterSpecialGame); }
void SpecialLevel::OnEnterSpecialGame(EnterSpecialLevel& event) {
    if (event.fromLevel == data.levelId)
        save(Entered);
}

// --- It comes ---

void SpecialLevel::showLevel(const ModelLevel_SpecialData& shown, float xPosition, Ref<Node> shade) {
    data = shown;
    shader = shade;
    button->name = shader ? "specialGuide" : textOf("special{}", data.levelId);
    hit->setActive(bool(shader));
    switch (progressOf(data.levelId)) {
    case Waiting: return appear(xPosition);
    case Entered: return PlayDestroyTween();
    case Finished: return data.isDestory ? RefreshGasStation() : DestroySelf();
    }
}
void SpecialLevel::appear(float xPosition) {
    const bool first = PlayerUtils::GetString(timeKey(data.levelId), "0") == "0" && ModelLevel_ReadDatas::Alldata->lastLevelIndex() == data.levelId;
    if (first) {
        (xPosition >= 0 ? liuxing_left : liuxing_right)->setActive(true);
        PlayerUtils::Save(timeKey(data.levelId), textOf("{}", (Clock::now() + data.time * 60.0).ticks));
    }
    body->setActive(false);
    cancel(&SpecialLevel::TrueShow);
    after(first || shader ? FALLS : APPEARS, &SpecialLevel::TrueShow);
}
void SpecialLevel::TrueShow() {
    if (unsigned(data.typeId) < std::size(LOOKS)) {
        levelName->setText(LOOKS[data.typeId].name);
        levelSprite->setPicture(LOOKS[data.typeId].picture);
    }
    liuxing_left->setActive(false);
    liuxing_right->setActive(false);
    body->setActive(true);
    body->setLocalScale(0);
    ScaleTween::begin(*body, {1, 1, 1}, POPS_IN, Ease::OutBack);
}
void SpecialLevel::frameStep(float) {
    if (isShowXingxi && body->active())
        xingxi->setActive(node().worldPosition().y <= SPARKLES_BELOW);
}

// --- It goes ---

void SpecialLevel::PlayDestroyTween() {
    TrueShow();
    tweenScale->restart();
    swallow();
    xingxi->setActive(false);
    canClick = isShowXingxi = false;
}
// The vortex outlasts the place, so it lies beside it.
void SpecialLevel::swallow() {
    const Ref<Node> vortex = Templates::current().copy("screens/level_map/parts/vortex", *node().parent());
    vortex->setLocalPosition(node().localPosition());
    vortex->component<DaXuanWo>()->ShowTween();
}
void SpecialLevel::OnDestroyTweenFinish() {
    if (!data.isDestory)
        return DestroySelf();
    save(Finished);
    ShowGasStationTween();
}
void SpecialLevel::ShowGasStationTween() {
    body->setActive(false);
    gasStation->setActive(true);
    gasTween->restart();
}
void SpecialLevel::DestroySelf() {
    save(Finished);
    node().destroy();
}
void SpecialLevel::RefreshGasStation() {
    canClick = true;
    isShowXingxi = false;
    gasStation->setLocalScale(1);
    gasStation->setActive(true);
}

// --- A tap ---

void SpecialLevel::OnClickButton() {
    if (!canClick)
        return;
    if (gasStation->active())
        OnClickGasStation();
    else if (data.typeId >= 0)
        ModelLevel_Gamelevel::self->chooseLevel(LevelId(data.enterLevelId), data.levelId);
    if (shader)
        endGuide();
}
void SpecialLevel::endGuide() {
    shader->setActive(false);
    node().componentAbove<MapButtons>()->showTreeButton(true);
    ModelLevel_Gamelevel::self->isInForce = false;
    node().destroy();
}

void SpecialLevel::OnClickGasStation() {
    int page = data.enterType;
    if (page == ByChance) {
        const float drawn = Random::current().range(0.0f, 1.0f);
        page = drawn < PET_BELOW ? PetStation : drawn < HERO_BELOW ? HeroStation : WeaponStation;
    }
    if (page == HeroStation)
        GotoRolePage();
    else if (page == PetStation)
        GotoPetPage();
    else if (page == WeaponStation)
        GotoWeaponPage();
}
static void showMapAgain() { ModelLevel_Gamelevel::self->SetSelfValid(true); }
void SpecialLevel::GotoPetPage() {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    const PetId active = PetManager::m_ActivePetId(), pet = active.value >= 1 ? active : PetId(ItemID::Pet1 + hero.value - ItemID::Role1);
    ModelLevel_Gamelevel::self->leaveFor([&] { UIPetMain::Show(EnterPetFrom::Normal, pet, hero, PET_DEPTH, false, &showMapAgain); });
}
void SpecialLevel::GotoRolePage() {
    ModelLevel_Gamelevel::self->leaveFor([] { ModelLevel_Interface::getInterface()->ShowRoleLevelUpUI(ModelLevel_Gamelevel::Name, &showMapAgain); });
}
void SpecialLevel::GotoWeaponPage() {
    ModelLevel_Gamelevel::self->leaveFor(
        [] { ModelLevel_Interface::getInterface()->ShowWeaponUIFromGasStation(ModelLevel_Gamelevel::Name, &showMapAgain); });
}

void SpecialLevel::describe(Description<SpecialLevel>& d) {
    using T = SpecialLevel;
    CHILDREN(d, button, liuxing_left, liuxing_right, body, hit, gasStation, xingxi, levelName, levelSprite);
    d.child("vanishing", &T::tweenScale);
    FIELDS(d, gasTween);
    MESSAGES(d, OnClickButton, OnDestroyTweenFinish);
}
