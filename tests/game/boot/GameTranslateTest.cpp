#include "game/boot/GameTranslate.h"
#include "game/activities/rules/ActivityButtonsManager.h"
#include "game/activities/rules/UIChannelActivityManager.h"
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

TEST_CASE_FIXTURE(MenuFixture, "the samples of the channel's tables take the place of the packaged ones") {
    const Ref<ActivityButtonsManager> buttons = newNode("buttons").add<ActivityButtonsManager>();
    const Ref<UIChannelActivityManager> activities = newNode("activities").add<UIChannelActivityManager>();
    REQUIRE(activities->ChannelActivityDefaultConfigDict().size() > 1);
    buttons->CreateChannelButtonXml();
    activities->CreateChannelActivityDefaultXml();
    activities->CreateLuckyWheelConfigXml();

    FileUtil::ReloadConfig("ChannelActivityDefaultConfigList");
    CHECK(activities->ChannelActivityDefaultConfigDict().size() == 1);
    std::vector<ActivityButtonConfig> rows;
    FileUtil::loadConfig("ChannelButtonConfigList", rows);
    CHECK((rows.size() == 1 && rows[0].ChannelType.empty()));
    std::vector<LuckyWheelConfig> slots;
    FileUtil::loadConfig("LuckyWheelConfigList", slots);
    CHECK(slots.size() == 1);
}
