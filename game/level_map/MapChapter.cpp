#include "game/level_map/MapChapter.h"
#include "engine/base/Allocations.h"
#include "engine/base/Text.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Panel.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "game/level_map/HeroMarker.h"
#include "game/level_map/ModelLevelPosition.h"
#include "game/level_map/NewLevel.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

// Of each chapter: the name of its ground, and of what moves there in the layout.
static constexpr const char* LANDS[] = {"chapter1", "chapter2", "chapter3"};
static constexpr const char* LEVEL_NODE = "screens/level_map/parts/level";

// Units of the ground
static constexpr float LOWEST = 6;         // the lowest point that scrolls into view
static constexpr float SKY = 250;          // above the horizon: the last level stays below the chapter's name
static constexpr float BEYOND = 420;       // the same where the next land shows over the clouds
static constexpr float BELOW_MIDDLE = 60;  // where a level rests that the map has moved to
static constexpr Vec2 BARS{0, 2 * 96};     // of the screen: what lies behind its upper and lower bar isn't drawn
static constexpr float SPRING = 6;

// Heights on the screen: 0 is its middle, 1 the upper edge of the canvas.
static constexpr double ARROW_BELOW = 0.5;  // the last level, to let the player peep into the next chapter
static constexpr double IN_SIGHT = 0.6;     // above and below the middle: clear of the bars and their buttons
static constexpr double GLOW_BELOW = 0.6;   // the newest one, to glow

static const DatasClass& levels() { return *ModelLevel_ReadDatas::Alldata; }
static int nearestChapter(int chapter) { return clamp(chapter, 1, max(int(levels().bigLevelShowDatas().size()), 1)); }
static Vec2 windowSize() { return Screen::current().visible().size() - BARS; }
static const char* landOf(int chapter) { return LANDS[std::size_t(chapter - 1) % std::size(LANDS)]; }
static std::string groundOf(int chapter, int half) { return textOf("pictures/map_{}_{}", landOf(chapter), half); }

void MapChapter::preparePictures(int chapter) {
    if (!Pictures::present())
        return;
    Allocations::noteUnsteady();
    for (const char* atlas : {"pictures/map", "pictures/foes", "pictures/effects"})
        Pictures::current().prepare(atlas);
    for (const int half : {1, 2})
        Pictures::current().prepare(groundOf(nearestChapter(chapter), half));
}

// --- What is shown ---

void MapChapter::show(int chapter, int furthest) {
    chapter = nearestChapter(chapter);
    if (chapter != chapterIndex)
        mist->restart();
    chapterIndex = chapter;
    firstLevel = levels().FirstLevelInChapter(chapter);
    count = levels().GetChapterLevelNumber(chapter);
    while (int(newLevels.size()) < count)
        newLevels.push_back(Templates::current().copy(LEVEL_NODE, *mGrid)->component<NewLevel>());
    for (std::size_t i = 0; i < newLevels.size(); ++i)
        newLevels[i]->node().setActive(int(i) < count);

    const Row<BigLevelData> row = levels().GetBigLevelData(chapter);
    chapterLabel->setText(row ? row->levelName : "");
    chapterNumber->setText(textOf("第{}章", chapter));
    showLand();
    RefreshLevelButton(furthest);
    springPanel->moveTo(placeToSee(LevelId(furthest)));
    pulledFrom = pulledTo = place();
    RefreshButton();
}

// A chapter that doesn't fill the trail ends in the clouds earlier, with a sign in place of the gate.
void MapChapter::showLand() {
    lowerGround->setPicture(groundOf(chapterIndex, 1));
    upperGround->setPicture(groundOf(chapterIndex, 2));
    for (const Ref<Node>& lands : {scenery, weather, beyond})
        for (Node& land : lands->children())
            land.setActive(land.name == landOf(chapterIndex));

    const bool whole = count >= int(levelPos->levelNodesPos.size());
    const Vec2 end = placeOf(count);
    const float height = whole ? ModelLevelPosition::HEIGHT : min(max(end.y + SKY, windowSize().y - SKY / 2), ModelLevelPosition::HEIGHT);
    horizon->setLocalPosition({0, height, 0});
    gate->node().setActive(whole);
    signPost->setActive(!whole && !hasNext());
    signPost->setLocalPosition({end.x, end.y, 0});
    springPanel->setContent({{-Screen::WIDTH / 2, LOWEST}, {Screen::WIDTH / 2, height + (whole ? BEYOND : SKY)}});
    fitWindow();
}

void MapChapter::RefreshLevelButton(int furthest) {
    int stars = 0;
    newest = {};
    for (int place = 0; place < count; ++place) {
        NewLevel& level = *newLevels[std::size_t(place)];
        level.RefreshLevel(LevelId(firstLevel + place), placeOf(place), furthest);
        if (place + 1 < count)
            level.RefreshLine(placeOf(place + 1));
        else
            level.RefreshLine();
        if (level.glows())
            newest = &level;
        stars += level.starCount();
    }
    chapterStars->setText(textOf("{}/{}", stars, count * NewLevel::STARS));
    gate->setPicture(furthest >= firstLevel + count ? "gate_open" : "gate_closed");
    marker->node().setActive(holds(LevelId(furthest)));
    marker->standAt(placeOf(furthest - firstLevel), placeOf(furthest - firstLevel + 1));
}

Routine MapChapter::walkOn(LevelId from) {
    const int furthest = levels().lastLevelIndex();
    if (const Ref<NewLevel> won = nodeOf(from)) {
        ResetLevelShowPosition(LevelId(furthest));
        marker->hopTo(placeOf(furthest - firstLevel), placeOf(furthest - firstLevel + 1), won->shineSeconds());
        AWAIT(won->PlayNextLevelTween(nodeOf(LevelId(from.value - 1))));
    }
    RefreshLevelButton(furthest);
}

Vec2 MapChapter::placeOf(int placeInChapter) const { return levelPos->ofLevel(placeInChapter, count); }
Ref<NewLevel> MapChapter::nodeOf(LevelId level) const { return holds(level) ? newLevels[std::size_t(level.value - firstLevel)] : nullptr; }

// --- Arrows ---

bool MapChapter::hasNext() const { return bool(levels().GetBigLevelData(chapterIndex + 1)); }
bool MapChapter::reachedEnd() const { return levels().lastLevelIndex() >= firstLevel + count - 1; }

void MapChapter::RefreshButton() {
    btnLastChapter->setActive(chapterIndex > 1);
    btnNextChapter->setActive(false);
    if (chapterIndex > 1)
        preparePictures(chapterIndex - 1);
    watchNextArrow();
}
void MapChapter::watchNextArrow() {
    const bool shown = hasNext() && (reachedEnd() || (count > 0 && newLevels[std::size_t(count - 1)]->node().worldPosition().y < ARROW_BELOW));
    if (shown && !btnNextChapter->active())
        preparePictures(chapterIndex + 1);
    btnNextChapter->setActive(shown);
}

void MapChapter::frameStep(float) {
    fitWindow();
    watchNextArrow();
    if (newest)
        newest->controlNewLevelEffect(newest->node().worldPosition().y <= GLOW_BELOW);
}

// --- Scrolling ---

// A taller window shows more than the land has where the player looks, and pulls the land along. He gets his view back with his
// window, unless he has scrolled in between.
void MapChapter::fitWindow() {
    Panel& window = *springPanel->node().component<Panel>();
    const Vec2 seen = windowSize();
    if (window.size == seen)
        return;
    window.size = seen;
    if (place() == pulledTo)
        springPanel->moveTo(pulledFrom);
    pulledFrom = place();
    springPanel->pullBack(true);
    pulledTo = place();
}
Vec2 MapChapter::place() const {
    const Vec3 at = springPanel->node().localPosition();
    return {at.x, at.y};
}
bool MapChapter::springing() const { return springPanel->springing(); }

// The two levels at either end are seen with their neighbours, and nothing beyond the land is.
Vec2 MapChapter::placeToSee(LevelId level) const {
    const int place = clamp(level.value - firstLevel, 0, max(count - 1, 0));
    const int centred = place + 1 >= count ? max(count - 2, 0) : place < 2 ? 2 : place;
    return placeToSee(placeOf(centred).y);
}

Vec2 MapChapter::placeToSee(float height) const {
    const float half = springPanel->window().size().y / 2;
    const Area land = springPanel->content();
    return {0, -min(max(height + BELOW_MIDDLE, land.low.y + half), land.high.y - half)};
}
void MapChapter::ResetLevelShowPosition(LevelId level) { springPanel->springTo(placeToSee(level), SPRING); }

void MapChapter::keepInSight(const Node& thing) {
    if (std::abs(thing.worldPosition().y) > IN_SIGHT && !springing())
        springPanel->springTo(placeToSee(thing.localPosition().y), SPRING);
}

void MapChapter::restrictScrolling() { springPanel->restricted = true; }

void MapChapter::describe(Description<MapChapter>& d) {
    using T = MapChapter;
    FIELDS(d, levelPos);
    d.child("land", &T::springPanel);
    CHILDREN(d, lowerGround, upperGround, mGrid, scenery, weather, beyond, horizon, signPost, gate, marker, mist, chapterLabel, chapterNumber,
             chapterStars, btnLastChapter, btnNextChapter);
}
