#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include "tests/engine/data/WebServer.h"
#include <doctest/doctest.h>
#include <unistd.h>

namespace {
struct Web {
    Hearing log;
    TestFolder folder;
    Files files{{"", "", folder.path}};
    WebServer server;
    Downloads downloads;
    // Lets frames pass until all downloads are done.
    void wait(const std::vector<Download>& list) {
        for (int frame = 0; frame < 5000; ++frame) {
            bool all = true;
            for (const Download& download : list)
                all = all && download.done();
            if (all)
                return;
            usleep(1000);
            downloads.deliver();
        }
        FAIL("a download doesn't end");
    }
};
}  // namespace

TEST_CASE_FIXTURE(Web, "several downloads at once, in memory and into files, with a form") {
    server.answer("/list", "金币\n");
    server.answer("/large", std::string(3'000'000, 'x'));
    server.raw("/moved", "HTTP/1.1 302 Found\r\nLocation: /list\r\nContent-Length: 0\r\n\r\n");
    server.answer("/send", "thanks");
    const Download list = downloads.get(server.address("/list")), moved = downloads.get(server.address("/moved"));
    const Download large = downloads.get({.address = server.address("/large"), .file = "files/XML//a/large.xml"});
    const Download sent = downloads.get({.address = server.address("/send"), .form = {{"name", "a&b=1"}, {"金", ""}}});
    CHECK(!list.done());
    wait({list, moved, large, sent});
    CHECK(list.error() == "");
    CHECK(list.bytes() == "金币\n");
    CHECK(moved.bytes() == "金币\n");
    CHECK(large.progress() == 1);
    CHECK(files.text("files/XML/a/large.xml").size() == 3'000'000);
    CHECK(server.requests().size() == 5);
    bool formArrived = false;
    for (const std::string& request : server.requests())
        formArrived = formArrived || request.ends_with("name=a%26b%3D1&%E9%87%91=");
    CHECK(formArrived);
}

TEST_CASE_FIXTURE(Web, "what goes wrong ends with an error and leaves the file as it was") {
    server.raw("/cut", "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nonly this");
    server.answer("/huge", std::string(200'000, 'x'));
    server.raw("/endless", "HTTP/1.1 200 OK\r\n\r\n" + std::string(200'000, 'x'));
    server.raw("/file", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nContent-Length: 0\r\n\r\n");
    server.raw("/circle", "HTTP/1.1 302 Found\r\nLocation: /circle\r\nContent-Length: 0\r\n\r\n");
    server.raw("/noise", "\xff\xfe nothing like it\r\n\r\n");
    server.never("/silent");
    struct Case {
        std::string what;
        std::string address;
    };
    const Case cases[] = {
        {"cut connection", server.address("/cut")},
        {"announced as too large", server.address("/huge")},
        {"too large without an announcement", server.address("/endless")},
        {"sent on to a file", server.address("/file")},
        {"sent round in circles", server.address("/circle")},
        {"no web server", server.address("/noise")},
        {"silence", server.address("/silent")},
        {"missing", server.address("/missing")},
        {"nobody there", "http://127.0.0.1:1/"},
        {"a file", "file:///etc/hostname"},
        {"nothing", ""},
    };
    files.write("files/old", "old");
    std::vector<Download> list;
    for (const Case& c : cases)
        list.push_back(downloads.get({.address = c.address, .file = "files/old", .budget = {100'000, 1, 3}}));
    wait(list);
    for (std::size_t i = 0; i < list.size(); ++i) {
        CAPTURE(cases[i].what);
        CHECK(list[i].error() != "");  // In libcurl's words, which differ between its versions.
        CHECK(list[i].bytes() == "");
    }
    CHECK(files.text("files/old") == "old");
    CHECK(std::distance(std::filesystem::directory_iterator(folder.path + "/files"), {}) == 1);  // nothing half done stays behind
}
TEST_CASE_FIXTURE(Web, "a file outside the game's folders is refused, and a cancelled download writes nothing") {
    server.answer("/a", "a");
    const Download outside = downloads.get({.address = server.address("/a"), .file = "files/../../a"});
    const Download packaged = downloads.get({.address = server.address("/a"), .file = "content/tables/a.xml"});
    Download cancelled = downloads.get({.address = server.address("/a"), .file = "files/a"});
    cancelled.cancel();
    CHECK(cancelled.done());
    wait({outside, packaged, cancelled});
    CHECK(outside.error() == "its file can't be written");
    CHECK(packaged.error() == "its file can't be written");
    const Download next = downloads.get(server.address("/a"));
    wait({next});
    CHECK(cancelled.error() == "cancelled");
    CHECK(!files.exists("files/a"));
}
TEST_CASE_FIXTURE(Web, "the game can end while something is under way") {
    server.never("/silent");
    Download left;
    {
        Downloads own;
        left = own.get(server.address("/silent"));
        usleep(20000);
    }
    CHECK(left.done());
    CHECK(left.error() != "");
}

// Each once held a file and a connection, until the game could open nothing else.
TEST_CASE_FIXTURE(Web, "a long list of silent files leaves room for others") {
    server.never("/silent");
    server.answer("/wanted", "here");
    std::vector<Download> list;
    for (int i = 0; i < 500; ++i)
        list.push_back(downloads.get({.address = server.address("/silent"), .file = textOf("files/{}", i), .oneOfMany = true}));
    const Download wanted = downloads.get(server.address("/wanted"));
    wait({wanted});
    CHECK(wanted.bytes() == "here");
    const auto open = std::distance(std::filesystem::directory_iterator("/proc/self/fd"), {});
    CHECK(open < 100);
    CHECK(server.requests().size() < 10);
}
