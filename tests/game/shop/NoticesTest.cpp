#include "game/run_screens/GamePauseUI.h"
#include "tests/game/run_screens/FallFixture.h"
#include <doctest/doctest.h>
#include <set>

using enum NoticeType;
using Types = std::set<NoticeType>;

static Types drawn(NoticeFrom from, NoteCategory category = NoteCategory::None) {
    Types types;
    for (int i = 0; i < 60; ++i)
        types.insert(NoticeManager::getNoticeItem(from, category).type());
    return types;
}

TEST_CASE_FIXTURE(FallFixture, "notices suggest what can still grow, in the form that the page needs") {
    CHECK(drawn(NoticeFrom::Resurrect) == Types{Upgrade_Role_Common});  // a beginner
    CHECK(drawn(NoticeFrom::GamePause) == Types{Upgrade_Role, Collect_Weapon, Collect_Pet});
    own(1100, 1);
    own(31, 1);
    CHECK(drawn(NoticeFrom::ScoreCount) == Types{Upgrade_Role, Upgrade_Weapon, Upgrade_Pet});
    CHECK(drawn(NoticeFrom::Common_Page) == Types{Upgrade_Role_Common, Upgrade_Weapon_Common, Upgrade_Pet_Common});
    own(31, 11);
    CHECK(drawn(NoticeFrom::GamePause, NoteCategory::Pet) == Types{NORMAL});
    ownAll();
    CHECK(drawn(NoticeFrom::GamePause) == Types{NORMAL});
    CHECK(drawn(NoticeFrom::Resurrect) == Types{NORMAL_Common});
}

TEST_CASE_FIXTURE(FallFixture, "every type of notice has words, and a table without them still answers") {
    for (int type = 0; type <= int(NewYearActivity_RoleMax); ++type) {
        CAPTURE(type);
        CHECK(!NoticeManager::getNoticeItem(NoticeType(type)).message.empty());
    }
    tableText("notice_config",
              "<NoticeConfig><items><NoticeItem><noticeType>1</noticeType><message>已有%%|的小伙伴</message></NoticeItem></items></NoticeConfig>");
    Tables::current().reload("notice_config");
    const NoticeItem::Lines lines = NoticeManager::getNoticeItem(Upgrade_Weapon).lines(57);
    CHECK(lines.first == "已有57%");
    CHECK(lines.second == "的小伙伴");
    CHECK(NoticeManager::getNoticeItem(PET_MAX).type() == PET_MAX);
}

TEST_CASE_FIXTURE(FallFixture, "the suggestion of the pause moves on with what the player gains") {
    ownAll();
    SUBCASE("a weapon") {
        for (const int weapon : {1100, 1101, 1110})
            give(weapon, 0);
        GamePauseUI::Show();
        seconds(0.5);
        CHECK(text("btnTitle") == "去看看");
        own(1100, 1);
        CHECK(text("btnTitle") == "强  化");
    }
    SUBCASE("a pet") {
        give(31, 0);
        ItemManager::instance->UpgradeItemTo(31, 1);
        GamePauseUI::Show();
        seconds(0.5);
        CHECK(text("btnTitle") == "去看看");
        own(31, 1);
        CHECK(text("btnTitle") == "升  级");
        own(31, 10);
        CHECK(text("btnTitle") == "升  级");
        CHECK(text("labNums") == "1");
        own(31, 11);
        CHECK(text("btnTitle") == "已满级");
    }
}

TEST_CASE_FIXTURE(FallFixture, "the suggestion of the pause can be followed, moves on, and the run waits meanwhile") {
    ownAll();
    own(100, 9);
    GamePauseUI::Show();
    seconds(0.5);
    CHECK(text("labNums") == "1");
    tap("btnTitle");
    seconds(0.6);
    tap("btnLevelUp");
    CHECK(level(100) == 10);
    CHECK(paused());
    back();
    seconds(0.6);
    CHECK(top() == "GamePauseUI");
    CHECK(paused());
    CHECK(text("btnTitle") == "已满级");
    tap("btnContinue");
    CHECK(!paused());
}
