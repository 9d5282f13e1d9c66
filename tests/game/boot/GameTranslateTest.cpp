#include "game/boot/GameTranslate.h"
#include "game/core/FileUtil.h"
#include "game/shop/NoticeManager.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(MenuFixture, "the sample tables that an author asks for are tables that the game can read") {
    Tables::current().checksDownloads = true;
    NoticeManager::Initialize();
    GameTranslate::initConfigs();
    for (const char* table : {"notice_config", "shop_prop_config", "exchange_config"}) {
        CAPTURE(std::string(table));
        FileUtil::ReloadConfig(table);
        CHECK(files.exists(FileUtil::downloaded(table)));  // A copy that is refused is deleted.
    }
    CHECK(NoticeManager::getNoticeItem(NoticeType::NORMAL).id == 5);
}
