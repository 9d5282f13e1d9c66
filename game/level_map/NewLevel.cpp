#include "game/level_map/NewLevel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/level_map/LevelRewardItemUI.h"
#include "game/level_map/MapChapter.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/TextingLevel.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include <cmath>

static constexpr const char *RED = "red_line", *YELLOW = "yellow_line", *BLUE = "blue_line";
static constexpr Colour CLOSED_TEXT{0.2f, 0.2f, 0.2f}, CLOSED_RIM{175 / 255.0f, 175 / 255.0f, 175 / 255.0f};
static constexpr Colour OPEN_TEXT{0, 38 / 255.0f, 115 / 255.0f}, OPEN_RIM{142 / 255.0f, 226 / 255.0f, 254 / 255.0f};
static constexpr Colour PALE{0.72f, 0.78f, 0.9f};  // the goal of a closed level
static constexpr Vec2 TAIL{0, 250};
static constexpr float TAIL_ANGLE = -85;                      // a little to the left
static constexpr float SHINE = 0.15f;                         // seconds from dot to dot
static constexpr float SWELLS_TO = 1.7f, SETTLES_IN = 0.45f;  // a dot that lights up, a stone that opens; seconds

// The size of a stone by its height on the screen, where 1 is the upper edge of the canvas
static constexpr float NEAR = -0.8f, MIDDLE = 0.4f, MIDDLE_SIZE = 0.8f;
static constexpr float FAR = 0.7f, FAR_SIZE = 0.6f;
static constexpr float GROWS = 14;  // how quickly it takes that size: the step at FAR isn't seen

static const DatasClass& levels() { return *ModelLevel_ReadDatas::Alldata; }

// --- How it looks ---

void NewLevel::RefreshLevel(LevelId id, Vec2 position, int furthest) {
    const Row<LittleLevelData> level = levels().GetLittleLevelData(id);
    node().setActive(bool(level));
    if (!level)
        return;
    const LockState state = id.value > furthest ? LockState::Close : level->LevelStatue();
    const bool closed = state == LockState::Close;
    if (id != levelId)
        size = 0;
    levelId = id;
    node().setLocalPosition({position.x, position.y, 0});
    levelStatus->node().name = textOf("level{}", id.value);
    levelStatus->setPicture(closed ? "blue_star" : "red_star");
    levelIdLabel->setText(textOf("{}", id.value));
    levelIdLabel->colour = closed ? CLOSED_TEXT : OPEN_TEXT;
    levelIdLabel->outline = closed ? CLOSED_RIM : OPEN_RIM;
    line = id.value + 1 == furthest ? RED : id.value < furthest && state == LockState::Complete ? YELLOW : BLUE;

    showStars(level->Star());
    showGoal(*level, closed);
    lock->setActive(state == LockState::Lock && level->levelOpenCondition > ModelLevel_Interface::GetGameStars());
    starsAsked->setText(textOf("{}", level->levelOpenCondition));
    controlNewLevelEffect(id.value == furthest && state != LockState::Complete);
    openNewLevelEffect->setActive(false);
    finger->setActive(false);
}
void NewLevel::showStars(int count) {
    earned = count;
    starRow->setActive(count > 0);
    for (std::size_t i = 0; i < stars.size(); ++i)
        stars[i]->setPicture(int(i) < count ? "star" : "star_black");
}

// That of the first thing in it; empty: there is no gift to be won.
static std::string giftPicture(const LittleLevelData& level) {
    const Row<LevelGiftInfo> gift = levels().GetGiftInfo(level.levelGift);
    const Row<DropItem> drop = gift && !gift->rewardIds.empty() ? levels().DropLists.row(gift->rewardIds[0]) : nullptr;
    if (!drop || level.LevelStatue() == LockState::Complete)
        return "";
    return LevelRewardItemUI::pictureOf(*drop);
}
void NewLevel::showGoal(const LittleLevelData& level, bool closed) {
    const std::string gift = giftPicture(level);
    levelGift->setPicture(gift);
    present->setActive(!gift.empty());
    levelType->setPicture(level.spriteName);
    levelType->colour = closed ? PALE : Colour{};
    levelType->node().setActive(gift.empty());
}

float NewLevel::calFunc(float from, float end, float largest, float smallest, float x) { return mix(largest, smallest, (x - from) / (end - from)); }
float NewLevel::calSize(float y) { return calFunc(NEAR, MIDDLE, 1, MIDDLE_SIZE, y); }
void NewLevel::lateStep(float dt) {
    const float y = float(node().worldPosition().y), wanted = y < FAR ? calSize(max(y, 2 * NEAR)) : FAR_SIZE;
    size = size > 0 ? mix(wanted, size, std::exp(-GROWS * dt)) : wanted;
    body->setLocalScale(size);
}

// --- The path ---

void NewLevel::RefreshLine(Vec2 next) { path->createDot({node().localPosition().x, node().localPosition().y}, next, line); }
void NewLevel::RefreshLine() {
    path->createDot({}, levelId.value == levels().getLevelLength() ? Vec2{} : TAIL, line);
    path->turnTo(TAIL_ANGLE);
}

static void swell(Node& node) {
    node.setLocalScale(SWELLS_TO);
    ScaleTween::begin(node, {1, 1, 1}, SETTLES_IN, Ease::OutBack);
}
float NewLevel::shineSeconds() const { return SHINE * float(path->count()); }
Routine NewLevel::PlayNextLevelTween(Ref<NewLevel> lastLevel) {
    if (lastLevel)
        lastLevel->path->paint(YELLOW);
    for (int i = 0; i < path->count(); ++i) {
        path->dot(i).setPicture(RED);
        swell(path->dot(i).node());
        AWAIT(seconds(SHINE));
    }
}
bool NewLevel::checkHasSpecialLevel() const { return bool(levels().levelSpecialData.row(levelId.value + 1)); }
void NewLevel::showSpecialLevel() {
    if (checkHasSpecialLevel())
        run(PlayNextLevelTween(nullptr));
}
void NewLevel::ShowOpenNewEffect() {
    openNewLevelEffect->setActive(false);  // from its beginning
    openNewLevelEffect->setActive(true);
    swell(levelStatus->node());
}

// --- A tap ---

void NewLevel::OnClick() {
    ModelLevel_Gamelevel& map = *node().componentAbove<ModelLevel_Gamelevel>();
    finger->setActive(false);
    if (present->active() && levels().GetLittleLevelData(levelId)->LevelStatue() == LockState::Close)
        ShowGift(false, present, true);
    else
        map.chooseLevel(levelId);
    ResetPosition();
}
void NewLevel::ShowGift(bool result, const Ref<Node>& spGift, bool force) {
    node().componentAbove<ModelLevel_Gamelevel>()->ShowGift(levelId, result, spGift, force);
}
void NewLevel::ResetPosition() { node().componentAbove<MapChapter>()->ResetLevelShowPosition(levelId); }
void NewLevel::TestOn() { node().componentAbove<MapChapter>()->restrictScrolling(); }

void NewLevel::describe(Description<NewLevel>& d) {
    FIELDS(d, path, stars);
    CHILDREN(d, body, levelStatus, levelIdLabel, levelType, present, levelGift, starRow, lock, starsAsked, newLevelEffect, openNewLevelEffect,
             finger);
    MESSAGES(d, OnClick);
}
