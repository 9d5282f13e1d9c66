#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class AlphaTween;
class HeroMarker;
class Label;
class ModelLevelPosition;
class NewLevel;
class ScrollView;
class Sprite;
class TextureWidget;

// The one chapter that the map shows: its land under the player's finger, its levels along the trail, its
// name and the arrows to its neighbours. The nodes are made once and serve every chapter.
class MapChapter : public Component {
public:
    static void preparePictures(int chapter);

    // Shows this chapter, or the nearest that exists, as it looks when `furthest` is the newest level, and scrolls to that.
    void show(int chapter, int furthest);
    // Lets the hero walk from this level to the newest, and then draws the chapter as it is now.
    Routine walkOn(LevelId from);
    void RefreshLevelButton(int furthest);  // the levels alone

    int index() const { return chapterIndex; }  // from 1; 0 before the first showing
    int first() const { return firstLevel; }
    bool holds(LevelId level) const { return level.value >= firstLevel && level.value < firstLevel + count; }
    Ref<NewLevel> nodeOf(LevelId level) const;  // null if it lies in another chapter

    void ResetLevelShowPosition(LevelId level);  // glides to it
    void keepInSight(const Node& thing);         // of the land: glides to it if it is behind a bar or beyond
    bool springing() const;
    void restrictScrolling();  // to the land

    void frameStep(float) override;
    static void describe(Description<MapChapter>& d);

private:
    void showLand();
    void RefreshButton();
    void watchNextArrow();
    bool hasNext() const;
    bool reachedEnd() const;
    void fitWindow();
    Vec2 place() const;  // where the land lies behind the window
    Vec2 placeOf(int placeInChapter) const;
    Vec2 placeToSee(LevelId level) const;
    Vec2 placeToSee(float height) const;  // on the land

    Ref<ModelLevelPosition> levelPos;
    Ref<ScrollView> springPanel;
    Ref<TextureWidget> lowerGround, upperGround;
    Ref<Node> mGrid, scenery, weather, beyond, horizon, signPost;
    Ref<Sprite> gate;
    Ref<HeroMarker> marker;
    Ref<AlphaTween> mist;  // out of which another chapter comes
    Ref<Label> chapterLabel, chapterNumber, chapterStars;
    Ref<Node> btnLastChapter, btnNextChapter;

    std::vector<Ref<NewLevel>> newLevels;  // the first `count` are shown, in the order of play
    int chapterIndex = 0, firstLevel = 0, count = 0;
    Vec2 pulledFrom, pulledTo;  // by the last change of the window's shape
    Ref<NewLevel> newest;       // the one that glows
};
