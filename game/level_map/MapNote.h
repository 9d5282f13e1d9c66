#pragma once
#include "engine/scene/Component.h"
class Label;
struct LevelStatueEvent;

// The bubble in which the map tells something, each thing once in the player's life.
class MapNote : public Component {
public:
    static bool hasNoticeForLevel(int level);
    static void NoteForLevel(int level);

    void checkEndlessStatue();  // after the last lesson: there are other modes
    void hideNote() { rlContent->setActive(false); }

    void created() override;
    void disabled() override { hideNote(); }
    static void describe(Description<MapNote>& d);

private:
    void OnLevelStatueChangeEvent(LevelStatueEvent& event);
    Ref<Node> rlContent;
    Ref<Label> labMsg;
    bool needShowNoteForLevel5 = false;
};
