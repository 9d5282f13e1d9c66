#include "game/core/FileUtil.h"
#include "engine/draw/Image.h"
#include "game/core/ItemManager.h"
#include "game/core/PathConfig.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(GameFixture, "a table's text reads the same wrapped and plain, and damaged ones read as nothing") {
    for (const std::size_t length : {0u, 1u, 127u, 128u, 20000u}) {
        const std::string text(length, 'x'), wrapped = VexTool::wrap(text);
        CAPTURE(length);
        CHECK(VexTool::unwrap(text) == text);
        CHECK(VexTool::unwrap(wrapped) == text);
        for (const std::size_t cut : {5u, 12u, 14u})
            if (cut < wrapped.size())
                CHECK(VexTool::unwrap(wrapped.substr(0, cut)) == "");
    }
    CHECK(VexTool::unwrap(std::string("\5\0\0\0\1\0\0\0\1\0\0\0\xff\xff\xff\xff\xff\xff\xff", 19)) == "");  // a length beyond the end
}
TEST_CASE_FIXTURE(GameFixture, "a damaged download is deleted, and the packaged table is read") {
    files.write("files/XML/items.xml", "<ArrayOfItem><Item>");
    FileUtil::ReloadConfig("items");
    CHECK(!files.exists("files/XML/items.xml"));
    CHECK(ItemManager::instance->has(ItemID::Coin));
    CHECK(log.lines.back() == "items 更新配置文件损坏");
}
TEST_CASE_FIXTURE(GameFixture, "one table stands in for another") {
    scene.templates.load("files", R"(<node name="files"><FileUtil>
        <replaceCfgNames oriFileName="items" replacedFileName="otherItems"/><replaceCfgNames oriFileName="pay_config" replacedFileName="x" enable="false"/></FileUtil></node>)");
    files.write("files/XML/otherItems.xml", "<ArrayOfItem><Item><itemId>7</itemId></Item></ArrayOfItem>");
    scene.templates.copy("files", scene.stage.root(), true);
    CHECK(FileUtil::CheckReplaceFile("items") == "otherItems");
    CHECK(FileUtil::CheckReplaceFile("pay_config") == "pay_config");
    CHECK(ItemManager::instance->getItems().size() == 1);  // though the store had read its table before the scene was there
}
TEST_CASE("where files lie") {
    CHECK(PathConfig::getTmpFilePath(ConfigType::XML, "items") == "files/temp//XML/items.xml");
    CHECK(PathConfig::getFilePath(ConfigType::IMAGE, "a", true) == "files/IMG/a.png");
    CHECK(PathConfig::getDirPath(ConfigType::TEXT) == "files/TEXT/");
}
TEST_CASE_FIXTURE(GameFixture, "a table that the game writes wins over the packaged one, plain or wrapped") {
    for (const bool encrypt : {false, true}) {
        CAPTURE(encrypt);
        std::vector<Item> rows(1), read;
        rows[0].itemId = 7 + encrypt;
        CHECK(FileUtil::writeConfigToFile("items", rows, encrypt));
        CHECK(FileUtil::getResourceAtPath("files/XML/items.xml", read) == !encrypt);  // this one doesn't unwrap
        CHECK(VexTool::OpenSerializedInfo("files/XML/items.xml", read));
        CHECK(read.at(0).itemId == 7 + encrypt);
        FileUtil::ReloadConfig("items");
        CHECK(ItemManager::instance->has(7 + encrypt));
    }
    std::vector<Item> kept(3);
    CHECK(!FileUtil::parseToConfig("<!DOCTYPE x><ArrayOfItem/>", kept));
    CHECK(kept.size() == 3);
}
TEST_CASE_FIXTURE(GameFixture, "a downloaded picture is handed over, and a damaged one is deleted") {
    const auto widthOf = [](const char* name) {
        int width = -1;
        FileUtil::getImg(name, [&](const Image* image, bool) { width = image ? image->width : 0; });
        return width;
    };
    const std::vector<std::uint8_t> png = Image{2, 1, std::vector<std::uint8_t>(8, 255)}.toPng();
    files.write("files/IMG/good.png", std::string(png.begin(), png.end()));
    files.write("files/IMG/bad.png", "no picture");
    CHECK(widthOf("good") == 2);
    CHECK(widthOf("bad") == 0);
    CHECK(!files.exists("files/IMG/bad.png"));
    files.write("files/IMG/other.png", "x");
    CHECK(!FileUtil::MoveFile("files/IMG/other.png", "files/IMG/good.png"));
    CHECK(widthOf("good") == 2);
}

TEST_CASE_FIXTURE(GameFixture, "loadConfig prefers a good download, deletes a damaged one, and calls back under the replacing name") {
    scene.templates.load("files",
                         R"(<node name="files"><FileUtil><replaceCfgNames oriFileName="goods" replacedFileName="items"/></FileUtil></node>)");
    scene.templates.copy("files", scene.stage.root(), true);
    std::vector<Item> rows;
    std::string reloaded;
    FileUtil::writeConfigToFile("items", std::vector<Item>(1), true);
    CHECK(!FileUtil::loadConfig("goods", rows, [&](const std::string& name) { reloaded += name; }));
    CHECK(rows.size() == 1);
    CHECK(!FileUtil::loadConfig("goods", rows, {}, true));
    CHECK(rows.size() > 100);
    FileUtil::ReloadConfig("goods");
    FileUtil::ReloadConfig("items");
    CHECK(reloaded == "items");

    rows.clear();
    files.write("files/XML/items.xml", "<ArrayOfItem><Item>");
    CHECK(FileUtil::loadConfig("items", rows));
    CHECK(rows.size() > 100);
    CHECK(!FileUtil::loadConfig("items", rows));
}
