#include "game/level_map/MapNote.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"

static constexpr int LAST_LESSON = 4;  // a level

static std::string keyOf(int level) { return textOf("n_level_{}", level); }
bool MapNote::hasNoticeForLevel(int level) { return ScrambledValues::GetInt(keyOf(level)) > 0; }
void MapNote::NoteForLevel(int level) { ScrambledValues::Save(keyOf(level), 1); }

void MapNote::created() { GameEventDispatcher::addListener(this, &MapNote::OnLevelStatueChangeEvent); }
void MapNote::OnLevelStatueChangeEvent(LevelStatueEvent& event) {
    if (event.isSuccess && !event.isBigLevel)
        needShowNoteForLevel5 = event.levelId == LAST_LESSON;
}
void MapNote::checkEndlessStatue() {
    if (!needShowNoteForLevel5 || hasNoticeForLevel(LAST_LESSON + 1))
        return;
    NoteForLevel(LAST_LESSON + 1);
    labMsg->setText("恭喜你，已经完成教学内容，新的模式已经开启，快去试试吧。");
    rlContent->setActive(true);
}

void MapNote::describe(Description<MapNote>& d) {
    CHILDREN(d, rlContent, labMsg);
    MESSAGES(d, hideNote);
}
