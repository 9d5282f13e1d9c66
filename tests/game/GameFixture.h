#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/data/Preferences.h"
#include "engine/draw/Models.h"
#include "engine/widgets/SkeletonData.h"
#include "game/boot/settings.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include "tests/engine/scene/Teller.h"
#include <memory>

struct GameCore;

// The game's state and a stage, without a window. It uses the packaged content, a temporary folder for the saved game, a
// calendar that stands still, and the same random numbers each time.
//
//     TEST_CASE_FIXTURE(GameFixture, "…") { give(ItemID::Coin, 100); … }
//
// tableText("pay_config", "<ArrayOfPayConfigItem>…") replaces a packaged table by one of the test's own.
struct GameFixture {
    Hearing log;
    TestFolder folder;
    Settings settings{SETTINGS};
    Files files{{"content", "", folder.path}};
    Clock clock{DateTime::of(2026, 5, 1, 12)};
    Random random{1};
    Preferences preferences{folder.path + "/save"};
    Downloads downloads;
    Models models;
    Skeletons skeletons;
    SceneFixture scene;
    std::unique_ptr<GameCore> core;

    GameFixture();
    ~GameFixture();
    void give(int itemId, int count);
    void own(int itemId, int level);                 // gives one, at that level
    void serverSays(const std::string& parameters);  // members of a JSON object: R"("ShowBtUI":0)"; the test must have a ServerData
    int owned(int itemId);
    void frame(double seconds = 1.0 / 60);  // with what came in, and the save
    void tableText(const std::string& name, const std::string& xml);
    void table(const char* name, const std::string& record, const std::vector<std::string>& rows);  // the same from the fields of each row
};
