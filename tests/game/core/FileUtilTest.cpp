#include "game/core/PathConfig.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(GameFixture, "a table's text reads the same wrapped and plain, and damaged ones read as nothing") {
    for (const std::size_t length : {0u, 1u, 127u, 128u, 20000u}) {
        const std::string text(length, 'x'), wrapped = FileUtil::wrap(text);
        CAPTURE(length);
        CHECK(FileUtil::unwrap(text) == text);
        CHECK(FileUtil::unwrap(wrapped) == text);
        for (const std::size_t cut : {5u, 12u, 14u})
            if (cut < wrapped.size())
                CHECK(FileUtil::unwrap(wrapped.substr(0, cut)) == "");
    }
    CHECK(FileUtil::unwrap(std::string("\5\0\0\0\1\0\0\0\1\0\0\0\xff\xff\xff\xff\xff\xff\xff", 19)) == "");  // a length beyond the end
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
    scene.templates.copy("files", scene.stage.root(), true);
    CHECK(FileUtil::CheckReplaceFile("items") == "otherItems");
    CHECK(FileUtil::CheckReplaceFile("pay_config") == "pay_config");
    files.write("files/XML/otherItems.xml", "<ArrayOfItem><Item><itemId>7</itemId></Item></ArrayOfItem>");
    ItemManager items;
    CHECK(items.getItems().size() == 1);
}
TEST_CASE("where files lie") {
    CHECK(PathConfig::getTmpFilePath(ConfigType::XML, "items") == "files/temp//XML/items.xml");
    CHECK(PathConfig::getFilePath(ConfigType::IMAGE, "a", true) == "files/IMG/a.png");
    CHECK(PathConfig::getDirPath(ConfigType::TEXT) == "files/TEXT/");
}
