/*
 * Lets tests run the game's core with tables, items and server answers of their own making.
 */
#include "tests/game/GameFixture.h"
#include "game/core/FileUtil.h"
#include "game/core/GameCore.h"
#include "game/sdk/ServerData.h"

GameFixture::GameFixture() : core(std::make_unique<GameCore>()) { Tables::current().checksDownloads = false; }
GameFixture::~GameFixture() = default;

void GameFixture::frame(double seconds) {
    // Downloads arrive before the stage runs, so the same frame can use them, and preferences are
    // committed after everything else.
    downloads.deliver();
    scene.stage.frame(seconds);
    clock.pass(seconds);
    preferences.commitFrame();
}
void GameFixture::tableText(const std::string& name, const std::string& xml) {
    files.write("files/XML/" + name + ".xml", xml);
    FileUtil::ReloadConfig(name);
}
// The record "Item" with the row "<id>1</id>" gives
// "<ArrayOfItem><Item><id>1</id></Item></ArrayOfItem>". Rows are XML already and are not escaped.
void GameFixture::table(const char* name, const std::string& record, const std::vector<std::string>& rows) {
    std::string text;
    for (const std::string& fields : rows)
        text += textOf("<{}>{}</{}>", record, fields, record);
    tableText(name, textOf("<ArrayOf{}>{}</ArrayOf{}>", record, text, record));
}

// Sets the count and does not add to it.
void GameFixture::give(int itemId, int count) { ItemManager::instance->SetItemCount(itemId, count); }
int GameFixture::owned(int itemId) { return ItemManager::instance->count(itemId); }
void GameFixture::own(int itemId, int level) {
    give(itemId, 1);
    ItemManager::instance->UpgradeItemTo(itemId, level);
}

// Takes the inside of the object, such as "coin":5, without its braces.
void GameFixture::serverSays(const std::string& parameters) { ServerData::current().apply(R"({"status":1,"param":{)" + parameters + "}}"); }
