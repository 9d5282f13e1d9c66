#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include "game/shop/NoticeItem.h"

enum class NoticeFrom { Normal, GamePause, ScoreCount, LevelMode, Game_Level, Resurrect, Common_Page };  // the page that asks
enum class NoteCategory { None, Role, Weapon, Pet };                                                     // what may be suggested; None: all

struct NoticeConfig {
    std::vector<NoticeItem> items;
    static void describe(Description<NoticeConfig>& d);
};

// Chooses what a page suggests to improve next, and the words for it.
//
//     const NoticeItem notice = NoticeManager::getNoticeItem(NoticeFrom::GamePause, NoteCategory::None);
//
// There is always an answer, and it is a copy: where the table has no row of a type, one without words.
class NoticeManager : public Current<NoticeManager> {
public:
    static constexpr const char* FileName = "notice_config";

    NoticeManager() { mConfig.mayShrink = true; }
    static void Initialize() { OnConfigLoadFinished(); }
    static void OnConfigLoadFinished();                // reads the table; it reloads itself after an update
    static void createDefaultConfig();                 // for authors: writes the built-in notices where a downloaded table would lie
    static NoticeItem getNoticeItem(NoticeType type);  // any row of that type
    static NoticeItem getNoticeItem(NoticeFrom from, NoteCategory type);  // for something of the current hero that can still grow

    static PetId petOf(HeroId hero);  // that notices speak of: the one taken along, or else the one that goes with him
    static bool isBeginner();         // plays the first hero at his first level, and was offered a revival once at most
private:
    static const std::vector<NoticeConfig> BUILT_IN;
    Table<NoticeConfig> mConfig{FileName, BUILT_IN};
};
