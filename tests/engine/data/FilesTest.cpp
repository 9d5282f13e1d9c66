#include "engine/data/Files.h"
#include "engine/data/WholeFile.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include <doctest/doctest.h>
#include <sys/stat.h>

TEST_CASE("files are read and written below their folders only") {
    Hearing log;
    TestFolder folder;
    Files files({folder.path + "/content", folder.path + "/art", folder.path + "/data"});
    folder.write("content/tables/a.xml", "a");
    folder.write("outside", "secret");
    CHECK(files.text("content//tables/./a.xml") == "a");
    CHECK(files.write("files/XML//list.xml", "1"));
    CHECK(files.write("files/XML/list.xml", "22"));
    CHECK(files.text("files/XML/list.xml") == "22");
    CHECK(files.list("files/XML") == std::vector<std::string>{"list.xml"});
    CHECK(files.move("files/XML/list.xml", "files/new/place.xml"));
    CHECK(!files.exists("files/XML/list.xml"));
    CHECK(log.lines.empty());

    for (const std::string name : {"files/../../outside", "../outside", "/etc/hostname", "", "other/a", "files/a/../../../outside", "content"}) {
        CAPTURE(name);
        CHECK(files.text(name) == "");
        CHECK(!files.write(name, "x"));
        CHECK(!files.remove(name));
        CHECK(!files.move("files/new/place.xml", name));
    }
    CHECK(!files.write("content/tables/a.xml", "b"));
    CHECK(folder.read("outside") == "secret");
    CHECK(files.text("files/new/place.xml") == "22");
    CHECK(files.remove("files/"));
    CHECK(!files.exists("files/new"));
}

// It once waited for a writer, and the game never ended.
TEST_CASE("a pipe in a file's place can't be read") {
    TestFolder folder;
    const std::string path = folder.path + "/pipe";
    REQUIRE(mkfifo(path.c_str(), 0600) == 0);
    std::string bytes;
    CHECK_FALSE(WholeFile::read(path, bytes));
}
