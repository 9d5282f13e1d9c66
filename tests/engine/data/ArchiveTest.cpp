#include "engine/base/Sha256.h"
#include "engine/data/ArchiveCache.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include "tests/engine/data/WebServer.h"
#include <doctest/doctest.h>
#include <random>
#include <unistd.h>

static std::string packed(const TestFolder& folder) {
    const std::string command = "/usr/bin/python3 scripts/pack_archive.py " + folder.path + "/in " + folder.path + "/out";
    REQUIRE(std::system(command.c_str()) == 0);
    return folder.read("out");
}
static std::string withSum(const std::string& body) { return "archive 1 " + sha256(body) + "\n" + body; }

TEST_CASE("what the packing script writes can be read, and nothing that was changed since") {
    TestFolder folder;
    folder.write("in/texts/list.xml", "<a/>");
    folder.write("in/models/hero.glb", std::string("\0\n\n金", 6) + std::string(70, 'x'));
    folder.write("in/empty", "");
    const std::string bytes = packed(folder);
    Archive archive;
    std::string error;
    REQUIRE(archive.open(bytes, error));
    CHECK(archive.names() == std::vector<std::string>{"empty", "models/hero.glb", "texts/list.xml"});
    CHECK(archive.file("texts/list.xml") == "<a/>");
    CHECK(archive.file("models/hero.glb").size() == 76);
    CHECK(archive.has("empty"));
    CHECK(!archive.has("texts"));
    CHECK(archive.file("none") == "");

    std::mt19937 chance(3);
    for (int round = 0; round < 300; ++round) {
        std::string damaged = bytes;
        if (round % 2)
            damaged.resize(chance() % bytes.size());
        else
            damaged[chance() % bytes.size()] ^= char(1 << chance() % 8);
        CHECK(!archive.open(damaged, error));
        CHECK(error != "");
        CHECK(archive.names().empty());
    }
}
TEST_CASE("an archive made to do harm is refused") {
    struct Case {
        std::string what;
        std::string body, error;
    };
    const Case cases[] = {
        {"out of the folder", "1 ../a\n\nx", "its list of files holds \"1 ../a\""},
        {"from the root", "1 /etc/a\n\nx", "its list of files holds \"1 /etc/a\""},
        {"a size beyond the end", "9999999999999 a\n\nx", "a is cut off"},
        {"a negative size", "-1 a\n\nx", "its list of files holds \"-1 a\""},
        {"no size", "a\n\nx", "its list of files holds \"a\""},
        {"no name", "1 \n\nx", "its list of files holds \"1 \""},
        {"more than it lists", "1 a\n\nxyz", "more follows than it lists"},
        {"no end of the list", "1 a\n", "its list of files has no end"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Archive archive;
        std::string error;
        CHECK(!archive.open(withSum(c.body), error));
        CHECK(error == c.error);
    }
}

TEST_CASE("an archive is fetched once for each version") {
    Hearing log;
    TestFolder folder;
    Files files({"", "", folder.path + "/data"});
    WebServer server;
    Downloads downloads;
    ArchiveCache cache;
    const std::string address = server.address("/hero?k=1");
    auto wait = [&](const ArchiveLoad& load) {
        for (int i = 0; i < 5000 && !load.done(); ++i) {
            usleep(1000);
            downloads.deliver();
        }
        REQUIRE(load.done());
    };
    server.answer("/hero?k=1", withSum("3 a\n\none"));
    ArchiveLoad first = cache.load(address, 1);
    CHECK(!first.archive());
    wait(first);
    REQUIRE(first.archive());
    CHECK(first.archive()->file("a") == "one");
    CHECK(cache.has(address, 1));
    CHECK(!cache.has(address, 2));

    server.answer("/hero?k=1", withSum("3 a\n\ntwo"));
    const ArchiveLoad again = cache.load(address, 1);
    CHECK(again.archive()->file("a") == "one");
    const ArchiveLoad second = cache.load(address, 2);
    wait(second);
    CHECK(second.archive()->file("a") == "two");
    CHECK(first.archive()->file("a") == "one");  // what is loaded stays
    first.unload();
    CHECK(!first.archive());

    SUBCASE("what was damaged in the cache is fetched anew") {
        for (const std::string& name : files.list("cache/archives"))
            files.write("cache/archives/" + name, "x");
        const ArchiveLoad mended = cache.load(address, 2);
        wait(mended);
        CHECK(mended.archive()->file("a") == "two");
        CHECK(log.lines.size() == 1);
    }
    SUBCASE("what is no archive comes without an error but holds nothing, and isn't kept") {
        server.answer("/hero?k=1", "<html/>");
        const ArchiveLoad page = cache.load(address, 3);
        wait(page);
        CHECK(page.error() == "");
        CHECK(!page.archive());
        CHECK(!cache.has(address, 3));
    }
    SUBCASE("an error of the web is told") {
        const ArchiveLoad missing = cache.load(server.address("/none"), 1);
        wait(missing);
        CHECK(missing.error() != "");
        CHECK(!missing.archive());
    }
    SUBCASE("a load can be dropped while its archive is read") {  // The sanitizers notice what is written too late.
        for (int i = 0; i < 20; ++i)
            cache.load(address, 2);
    }
    SUBCASE("the cache can be emptied") {
        cache.clear();
        CHECK(!cache.has(address, 2));
    }
}
