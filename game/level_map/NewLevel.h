#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class Label;
class LittleLevelData;
class Sprite;
class TextingLevel;

// A level on the map: a stepping stone with its number, its goal or its gift, its stars, and the path to
// the next one. That is yellow behind the player, red into the newest level, and blue ahead. The stone
// is a button called "level" and its number.
class NewLevel : public Component {
public:
    static constexpr int STARS = 3;
    // A value that falls in a straight line from `largest` at `from` to `smallest` at `end`.
    static float calFunc(float from, float end, float largest, float smallest, float x);
    static float calSize(float y);  // of a stone at this height on the screen: the lower, the nearer

    void RefreshLevel(LevelId id, Vec2 position, int furthest);  // those beyond `furthest` look closed
    void RefreshLine(Vec2 next);
    void RefreshLine();  // of a chapter's last level: towards the gate
    int starCount() const { return earned; }

    // Its path turns red dot by dot, and that of the level before it yellow.
    Routine PlayNextLevelTween(Ref<NewLevel> lastLevel);
    float shineSeconds() const;
    void ShowOpenNewEffect();
    void controlNewLevelEffect(bool isOpen) { newLevelEffect->setActive(isOpen); }  // the glow of the newest level
    bool glows() const { return newLevelEffect->active(); }
    void showFinger() { finger->setActive(true); }  // until it is tapped or refreshed

    // Opens the level's gift, to be taken (`result`) or looked at. It is previewed only once, unless forced.
    void ShowGift(bool result, const Ref<Node>& spGift, bool force);
    void ResetPosition();               // scrolls the map to this level
    void TestOn();                      // keeps the map from being dragged beyond its land
    bool checkHasSpecialLevel() const;  // one stands beside the next level
    void showSpecialLevel();            // lights the path that leads there
    void OnClick();

    void enabled() override { openNewLevelEffect->setActive(false); }
    void lateStep(float dt) override;
    static void describe(Description<NewLevel>& d);

private:
    void showStars(int count);
    void showGoal(const LittleLevelData& level, bool closed);

    Ref<TextingLevel> path;
    Ref<Node> body, starRow, present, lock, newLevelEffect, openNewLevelEffect, finger;
    Ref<Sprite> levelStatus, levelType, levelGift;
    Ref<Label> levelIdLabel, starsAsked;
    std::vector<Ref<Sprite>> stars;
    LevelId levelId;
    const char* line = "";  // the picture of its dots
    int earned = 0;
    float size = 0;  // of the stone; 0: not found yet
};
