/*
 * Checks what the game reports to the log service and what it remembers for that: which logs are
 * wanted, which pages are open, which errors go into a file and whether the first steps were told.
 * AskedServices writes down each platform call as text, so a case can compare a whole report, its
 * order included. Answers of the server are handed straight to the methods that receive them.
 */
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/LogPageManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/StepLoggers.h"
#include "game/sdk/UILogCollect.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ServiceFixture, "what the log service hears") {
    AskedServices asked;
    start();
    give(ItemID::Diamond, 100);
    give(ItemID::Coin, 100);
    GameDataManager::setVal(G_DataType::Game_Mode, 2);
    // Remembered until diamonds are spent. The report below takes its item 1003, its number 1 and
    // its path 32 from here.
    LogSender::SaveIntentPayInfo(PayReason::Buy, 1003, 1, -1, PayPos(32));
    // Empties the record, does the work and takes out what was written, so that each check sees
    // the calls of its own work alone.
    const auto heard = [&](auto work) {
        asked.asked.clear();
        work();
        return std::exchange(asked.asked, "");
    };
    asked.given = true;  // online

    CHECK(
        heard([] { ItemManager::instance->UseItem(ItemID::Diamond, 30); })
        == R"(IsHaveInternet;initLogT 2;setConsumeHeroId "1_1003_1_0_0_2";setConsumeCardNum 1;setConsumeItemId 1003;setConsumeDistance -9999;setConsumeDiamondNum 30;setConsumePath 32;setConsumeMaxLevel 0;sendLogT 2 "OnSendLogResult";)");
    // Gaining something, spending it by UseItemWithoutLog and adding a negative number are all
    // silent.
    CHECK(heard([] { ItemManager::instance->AddItem(ItemID::Coin, 30); }) == "");
    CHECK(heard([] { ItemManager::instance->UseItemWithoutLog(ItemID::Coin, 30); }) == "");
    CHECK(heard([] { ItemManager::instance->AddItem(ItemID::Shield, -1); }) == "");
    CHECK(heard([] { LogSender::SendCollectInfo({{31, 1}, {2, 500}}, 9); }).find(R"(setOutPutItems "31_1,2_500,";)") != std::string::npos);
    const std::string run = heard([] { LogSender::sendPlayLog(true); });
    CHECK(run.find(R"(setDeathItemCosts "[]";)") != std::string::npos);
    CHECK(run.find("setDeathResult 1;") != std::string::npos);

    asked.given = false;  // no network: only pages are told
    // Each of the two logs asks for the network once and stops there, so nothing is begun that
    // couldn't be sent.
    CHECK(heard([] {
              LogSender::SendTmpLog(-100);
              LogSender::SendStartGameLog();
          })
          == "IsHaveInternet;IsHaveInternet;");
    CHECK(heard([] { LogSender::SendPageLog(false, "a", "b"); })
          == R"(initLogT 8;setPageType 2;setPageFrom "a";setPageTo "b";setPageRemark "";sendLogT 8 "OnSendLogResult";)");
}

TEST_CASE_FIXTURE(ServiceFixture, "which logs the service wants") {
    start();
    struct Case {
        const char* answer;
        bool third;
    };
    // Entry n of data, counted from 1, switches log n. A list that is too short refuses log 3, and
    // a number may come as text. After a failed status, an empty list or an unreadable answer log
    // 3 is still wanted.
    for (const Case& c : {Case{R"({"status":1,"data":[1,1]})", false},
                          {R"({"status":"1","data":[1,"1",1]})", true},
                          {R"({"status":0,"data":[0]})", true},
                          {R"({"status":1,"data":[]})", true},
                          {"{", true},
                          {"", true},
                          {R"({"status":1,"data":[1,1,0]})", false}}) {
        CAPTURE(c.answer);
        TarnellSDK::instance->onGotInitLog(c.answer);
        CHECK(LogSender::CanSendLog(3) == c.third);
        // There is no log 0, so no answer may allow it.
        CHECK_FALSE(LogSender::CanSendLog(0));
    }
}

TEST_CASE_FIXTURE(ServiceFixture, "open pages") {
    start();
    LogPageManager& pages = *LogPageManager::Instance;
    CHECK(pages.curTopPage == -1);
    struct Case {
        int opened, closed, top;
    };
    // A page opened twice has to be closed twice: after 7, 5, 5 the first closing of 5 leaves 5 on
    // top and the second one 7. A page below the top can go without changing the top, and closing
    // the unknown 9 does nothing. With all pages closed the top is 0, and not the -1 of the
    // beginning.
    for (const Case& c : {Case{5, 0, 5}, {7, 0, 7}, {0, 5, 7}, {5, 0, 5}, {5, 0, 5}, {0, 5, 5}, {0, 9, 5}, {0, 5, 7}, {0, 7, 0}}) {
        if (c.opened)
            pages.Add(c.opened);
        else
            pages.Remove(c.closed);
        CHECK(pages.curTopPage == c.top);
    }
}

TEST_CASE_FIXTURE(ServiceFixture, "errors of the test edition are kept in a file") {
    // Has to come before start(), as the files do, because the collector moves the old log away
    // when it begins.
    settings.set("channel_id=9999999");
    folder.write("files/qelLog/0/log.txt", "old");
    folder.write("files/qelLog/0/log_back_0.txt", "older");
    start();
    UILogCollect& collector = *Stage::current().find("LogCollection")->component<UILogCollect>();
    logError("first");
    logWarning("harmless");
    // A warning is kept if an exception stands in its trace, unlike the harmless one before.
    collector.ParseLog("traced", "NullReferenceException", LogLevel::Warning);
    // Ten errors are kept. "first" and "traced" are two, the numbers 4 to 11 make eight more, and
    // number 12 is the eleventh.
    for (int i = 4; i <= 12; ++i)
        logError("number {}", i);
    const std::string text = folder.read("files/qelLog/0/log.txt");
    CHECK(text.starts_with("first--------------"));
    CHECK(text.find("harmless") == text.npos);
    CHECK(text.find("traced") != text.npos);
    CHECK(text.find("number 11") != text.npos);
    CHECK(text.find("number 12") == text.npos);
    // log_back_0.txt was already taken, so the old log goes to the next free number and the older
    // one isn't overwritten.
    CHECK(folder.read("files/qelLog/0/log_back_1.txt") == "old");
}

TEST_CASE_FIXTURE(ServiceFixture, "the first run of an installation") {
    CHECK(DevieceLogManager::NeedSendStep());
    DevieceLogManager::SendStartGameStep();
    CHECK_FALSE(DevieceLogManager::NeedSendStep());
    // A changed campaign number counts as a new first run, although the steps were already sent.
    PlayerUtils::Save("appLog", 3);  // the server began another campaign
    CHECK(DevieceLogManager::NeedSendStep());
}
