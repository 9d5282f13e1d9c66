#include "engine/data/Table.h"
#include "engine/draw/Image.h"
#include "game/activities/rules/Lottery.h"
#include "game/core/ConfigUpdateManager.h"
#include "game/core/FileUtil.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "tests/engine/data/WebServer.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>
#include <unistd.h>

namespace {
struct Fruit {
    int id = 0;
    std::string name;
    static void describe(Description<Fruit>& d) { d.field("id", &Fruit::id).field("name", &Fruit::name); }
};
const std::vector<Fruit> BUILT_IN = {{1, "built-in"}};

std::string fruit(const std::string& name) { return "<ArrayOfFruit><Fruit><id>1</id><name>" + name + "</name></Fruit></ArrayOfFruit>"; }

// A configuration server with its update lists, and a game with two tables that aren't packaged.
struct Update : GameFixture {
    WebServer server;
    Table<Fruit> apples{"apples", BUILT_IN, &Fruit::id}, pears{"pears", BUILT_IN, &Fruit::id};
    Ref<ConfigUpdateManager> manager;
    struct File {
        std::string name;
        int id, version;
        std::string url = {}, type = "XML";
    };

    Update() {
        settings.set("config_server=" + server.address("/qel/"));
        GameDataManager::setVal(G_DataType::GAME_APP_ID, 12);
        scene.templates.load("updates", "<node name='updates'><ConfigUpdateManager/></node>");
        manager = scene.templates.copy("updates", scene.stage.root(), true)->component<ConfigUpdateManager>();
    }
    // The server may publish a list that a device has saved, so each entry claims to be downloaded already.
    void list(int version, const std::vector<File>& files, const std::string& groups = "") {
        std::string text = textOf("<UpdateInfo><version>{}</version><items>", version);
        for (const File& file : files)
            text += textOf("<UpdateItem><fileName>{}</fileName><id>{}</id><version>{}</version><downloadVer>{}</downloadVer><url>{}</url><type>{}</"
                           "type></UpdateItem>",
                           file.name, file.id, file.version, file.version, file.url.empty() ? server.address("/" + file.name) : file.url, file.type);
        server.answer(textOf("/qel/12/updateConfig{}.xml", version), text + "</items><groups>" + groups + "</groups></UpdateInfo>");
    }
    static std::string group(int id, const std::string& members) {
        return textOf("<UpdeteGroup><groupId>{}</groupId><groupIds>{}</groupIds></UpdeteGroup>", id, members);
    }
    // The server announces a version. Then frames pass until all downloads have ended.
    void update(int version) {
        GameDataManager::setVal(G_DataType::CONFIG_VERSION, version);
        manager->Initialize();
        for (int i = 0; i < 10'000 && manager->busy(); ++i) {
            usleep(1000);
            frame();
        }
        CHECK(!manager->busy());
    }
    std::string name(const Table<Fruit>& table) { return table.row(1)->name; }
};
}  // namespace

TEST_CASE_FIXTURE(Update, "a newer table arrives, is read at once, and is there after the next start") {
    CHECK(name(apples) == "built-in");
    server.answer("/apples", fruit("red"));
    list(7, {{"apples", 1, 3}});
    update(7);
    CHECK(name(apples) == "red");
    CHECK(files.text("files/XML/apples.xml").find("red") == std::string::npos);  // scrambled on disk
    const std::size_t requests = server.requests().size();
    update(7);  // all is in place: nothing is asked for
    CHECK(server.requests().size() == requests);
    const Table<Fruit> afterStart("apples", BUILT_IN, &Fruit::id);
    CHECK(name(afterStart) == "red");
    server.answer("/apples", fruit("older"));  // a lower number is another version like any other
    list(8, {{"apples", 1, 2}});
    update(8);
    CHECK(name(apples) == "older");
}
TEST_CASE_FIXTURE(Update, "tables that belong together change together") {
    server.answer("/apples", fruit("red"));
    list(7, {{"apples", 1, 3}, {"pears", 2, 1}}, group(1, "<int>1</int><int>2</int>"));
    update(7);  // the server lacks the pears
    CHECK(name(apples) == "built-in");
    server.answer("/pears", fruit("green"));
    update(7);
    CHECK(name(apples) == "red");
    CHECK(name(pears) == "green");
}

// The wheel was read before the items, took its new prize for nonsense and was deleted.
TEST_CASE_FIXTURE(Update, "a table may name new items that come with it, whichever stands first in the list") {
    constexpr int NEW_ITEM = 777;
    const auto answer = [&](const char* table, std::string_view from, const std::string& to) {
        std::string text = files.text(FileUtil::packaged(table));
        server.answer(textOf("/{}", table), text.replace(text.find(from), from.size(), to));
    };
    Tables::current().checksDownloads = true;
    const Lottery wheel;
    const std::string prize = textOf("<itemId>{}<", wheel.prizes().front().itemId);
    answer("lottery", prize, textOf("<itemId>{}<", NEW_ITEM));
    answer("items", "</ArrayOfItem>", textOf("<Item><itemId>{}</itemId></Item></ArrayOfItem>", NEW_ITEM));
    list(7, {{"lottery", 1, 1}, {"items", 2, 1}}, group(1, "<int>1</int><int>2</int>"));
    update(7);
    CHECK(wheel.prizes().front().itemId == NEW_ITEM);
}

TEST_CASE_FIXTURE(Update, "whatever the server sends, the game keeps a table it can read") {
    struct Case {
        const char *what, *answer;
    };
    const std::string huge = "HTTP/1.1 200 OK\r\nContent-Length: 99999999999\r\n\r\n<ArrayOfFruit>";
    const Case cases[] = {
        {"a broken table", "HTTP/1.1 200 OK\r\n\r\n<ArrayOfFruit><Fruit>"},
        {"an error page", "HTTP/1.1 200 OK\r\n\r\n<html>sorry</html>"},
        {"a document type", "HTTP/1.1 200 OK\r\n\r\n<!DOCTYPE x [<!ENTITY a SYSTEM "
                            "'file:///etc/hostname'>]><ArrayOfFruit><Fruit><id>1</id><name>&a;</name></Fruit></ArrayOfFruit>"},
        {"a wrapped table cut short", "HTTP/1.1 200 OK\r\n\r\n\5"},
        {"a cut connection", "HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n<ArrayOfFruit>"},
        {"a huge file", huge.c_str()},
        {"nothing", "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n"},
        {"no such file", "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n"},
    };
    int version = 7;
    for (const Case& c : cases) {
        CAPTURE(c.what);
        server.raw("/apples", c.answer);
        list(++version, {{"apples", 1, version}});
        update(version);
        CHECK(name(apples) == "built-in");
    }
    server.answer("/apples", fruit("whole"));
    update(version);  // the next start tries again
    CHECK(name(apples) == "whole");
    server.raw(textOf("/qel/12/updateConfig{}.xml", ++version), "HTTP/1.1 200 OK\r\n\r\n<UpdateInfo><items>");
    update(version);
    CHECK(name(apples) == "whole");
}
TEST_CASE_FIXTURE(Update, "a list can't reach beyond the folders of downloads") {
    folder.write("save/treasure", "gold");
    server.answer("/bad", "bad");
    std::vector<Update::File> bad;
    for (const char* name : {"../../save/treasure", "/etc/x", "..", "", "a\\b"})
        bad.push_back({name, int(bad.size()), 1, server.address("/bad")});
    bad.push_back({"hostname", 9, 1, "file:///etc/hostname"});
    list(7, bad);
    update(7);
    CHECK(folder.read("save/treasure") == "gold");
    CHECK(!files.exists("files/XML/hostname.xml"));
    for (const std::string& request : server.requests())
        CHECK(request.find("GET /bad") == std::string::npos);
}
TEST_CASE_FIXTURE(Update, "pictures are kept as PNG files, and only when they are pictures") {
    const std::vector<std::uint8_t> png = Image{1, 1, {255, 0, 0, 255}}.toPng();
    server.answer("/banner", std::string(png.begin(), png.end()));
    server.answer("/fake", "no picture");
    list(7, {{"banner", 1, 1, "", "IMAGE"}, {"fake", 2, 1, "", "IMAGE"}});
    update(7);
    CHECK(Image::fromFile(files.path("files/IMG/banner.png")).width == 1);
    CHECK(!files.exists("files/IMG/fake.png"));
}
TEST_CASE_FIXTURE(Update, "without a server's address nothing is asked for") {
    settings.set("config_server=");
    update(7);
    CHECK(server.requests().empty());
}

// An entry of type NONE named "XML" once deleted the folder of all downloaded tables.
TEST_CASE_FIXTURE(Update, "a list that names a folder deletes nothing") {
    server.answer("/apples", fruit("red"));
    list(7, {{"apples", 1, 3}});
    update(7);
    server.answer("/XML", "anything");
    list(8, {{"XML", 2, 1, "", "NONE"}, {"pears", 3, 1, "", "TEXT"}});
    update(8);
    CHECK(files.exists("files/XML/apples.xml"));
    CHECK(ConfigUpdateManager::getCurVersion() == 8);

    ConfigUpdateManager::ClearUpdate();
    CHECK(!files.exists("files/XML"));
    CHECK(ConfigUpdateManager::getCurVersion() == 8);  // the saved game lies elsewhere
}
