#include "engine/data/Preferences.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include "tests/engine/data/SystemCalls.h"
#include <cerrno>
#include <cstring>
#include <doctest/doctest.h>
#include <fstream>
#include <map>
#include <random>
#include <sys/stat.h>

namespace fs = std::filesystem;

static constexpr int KEYS = 200, OLD = 5, NEW = 6;

static std::string key(int i) { return "a key that fills some pages, number " + std::to_string(i); }
static int owned(const Preferences& save) {
    int count = 0;
    for (int i = 0; i < KEYS; ++i)
        count += save.getInt(key(i)) == OLD;
    return count;
}

// A saved game as a kill leaves it: its copy is of the last start, and what was saved since is in the log.
static void makeSave(const TestFolder& folder) {
    TestFolder running;
    for (int start = 0; start < 2; ++start) {
        Preferences save(running.path);
        for (int i = 0; i < KEYS; ++i)
            save.setInt(key(i), OLD);
        save.setInt("last", start);
        save.commitFrame();
        if (start == 1)
            fs::copy(running.path, folder.path, fs::copy_options::recursive);
    }
}
static std::map<std::string, std::string> filesIn(const TestFolder& folder) {
    std::map<std::string, std::string> files;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder.path))
        if (const std::string name = fs::relative(entry.path(), folder.path); entry.is_regular_file())
            files[name] = folder.read(name);
    return files;
}

struct SaveState {
    const char* name;
    void (*make)(const TestFolder& folder);
};
static const SaveState STATES[] = {
    {"whole", [](const TestFolder&) {}},
    {"damaged", [](const TestFolder& folder) { folder.write("current/save.db", "no database"); }},
    {"lost", [](const TestFolder& folder) { fs::remove_all(folder.path + "/current"); }},
    {"lost, and its copy set aside",
     [](const TestFolder& folder) {
         fs::remove_all(folder.path + "/current");
         fs::rename(folder.path + "/copy.db", folder.path + "/damaged-1");
     }},
};

// Plays a start, some frames and an orderly end, in which calls to the system fail. Returns how many calls there were.
static int playWithFault(const TestFolder& before, const SystemCalls::Fault& fault, Hearing& log) {
    TestFolder folder;
    fs::copy(before.path, folder.path, fs::copy_options::recursive);
    log.lines.clear();
    std::string problem;
    int had = 0;
    bool failing = false;
    SystemCalls::watch(fault);
    {
        Preferences save(folder.path);
        problem = save.problem();
        had = owned(save);
        save.setInt("new", NEW);
        for (int frame = 0; frame < 3; ++frame)
            save.commitFrame();
        save.finish();
        failing = save.failing();
    }
    const int seen = SystemCalls::stop();
    const bool unchanged = filesIn(folder) == filesIn(before);
    const std::string lastLogged = log.lines.empty() ? "" : log.lines.back();
    CAPTURE(SystemCalls::lastFailed());
    CAPTURE(problem);
    CAPTURE(lastLogged);
    REQUIRE((had == KEYS || !problem.empty()));
    REQUIRE((fault.lasting || !failing));

    Preferences save(folder.path);
    REQUIRE(save.problem() == "");
    REQUIRE(owned(save) == KEYS);
    if (problem.empty() && !failing)
        REQUIRE(save.getInt("new") == NEW);
    if (!problem.empty() && !fault.lasting)        // else nothing can be tidied up either
        REQUIRE((unchanged || !save.restored()));  // The failure may have come when all was restored.
    return seen;
}

// FAULTS=all tries every error at every call, alone and as the first of many, which takes minutes.
TEST_CASE("whichever call to the system fails, the save stays or the player learns why") {
    Hearing log;
    const int errors[] = {EIO, ENOSPC, EACCES, EMFILE, ENOMEM, EINTR, ENOLCK, EROFS};
    constexpr int ERRORS = int(std::size(errors)), SAMPLE = 5;
    const bool all = std::getenv("FAULTS");
    TestFolder whole;
    makeSave(whole);
    for (const SaveState& state : STATES) {
        TestFolder before;
        fs::copy(whole.path, before.path, fs::copy_options::recursive);
        state.make(before);
        const int calls = playWithFault(before, {}, log);
        CHECK(calls > 100);
        for (int number = 0; number < calls * ERRORS * 2; number += all ? 1 : SAMPLE * (ERRORS * 2 + 1)) {
            const int call = number / (ERRORS * 2) + 1, error = errors[number / 2 % ERRORS];
            const bool lasting = number % 2;
            if (lasting && error == EINTR)
                continue;  // no signal comes without end
            CAPTURE(state.name);
            CAPTURE(call);
            CAPTURE(lasting);
            CAPTURE(std::string(std::strerror(error)));
            playWithFault(before, {call, error, lasting}, log);
        }
    }
}

TEST_CASE("a disk that fills up at any moment costs no save") {
    Hearing log;
    const SystemCalls::Fault full{.error = ENOSPC, .lasting = true, .names = "write pwrite64 ftruncate64 mkdir fsync fdatasync"};
    TestFolder whole;
    makeSave(whole);
    for (const SaveState& state : STATES) {
        TestFolder before;
        fs::copy(whole.path, before.path, fs::copy_options::recursive);
        state.make(before);
        SystemCalls::Fault fault = full;
        const int calls = playWithFault(before, fault, log);
        for (fault.call = 1; fault.call <= calls; ++fault.call) {
            CAPTURE(state.name);
            CAPTURE(fault.call);
            playWithFault(before, fault, log);
        }
    }
}

// SQLite alone would lose all that follows the damaged byte: on average half a session.
TEST_CASE("a damaged byte in the log of a killed game costs no session") {
    constexpr int FRAMES = 100, SPREAD = 30, ROUNDS = 150;
    auto spread = [](int frame) { return "spread" + std::to_string(frame % SPREAD); };
    Hearing log;
    TestFolder running, killed;
    {
        Preferences save(running.path);
        for (int frame = 1; frame <= FRAMES; ++frame) {
            save.setInt("first", frame);
            save.setInt(spread(frame), frame);
            save.setInt("second", frame);
            save.commitFrame();
        }
        fs::copy(running.path, killed.path, fs::copy_options::recursive);
    }
    const std::string name = "current/save.db-wal", whole = killed.read(name);
    std::mt19937 chance(3);
    int complete = 0;
    for (int round = 0; round < ROUNDS; ++round) {
        const std::size_t at = round < 56 ? std::size_t(round) : chance() % whole.size();  // both headers, then anywhere
        CAPTURE(at);
        TestFolder folder;
        fs::copy(killed.path, folder.path, fs::copy_options::recursive);
        std::string bytes = whole;
        bytes[at] ^= char(1 << chance() % 8);
        folder.write(name, bytes);
        Preferences save(folder.path);
        REQUIRE(save.problem() == "");
        REQUIRE(save.restored());  // so that the player is told
        const int last = save.getInt("first");
        REQUIRE(save.getInt("second") == last);
        for (int frame = last; frame > last - SPREAD && frame > 0; --frame)
            REQUIRE(save.getInt(spread(frame)) == frame);
        complete += last == FRAMES;
    }
    CHECK(complete > ROUNDS * 9 / 10);
}

TEST_CASE("a save whose files are moved, deleted or replaced during play is written again") {
    struct Case {
        const char* what;
        void (*happens)(const std::string& folder);
        bool secured = false;  // nothing is left in the log
    };
    const Case cases[] = {
        {"all deleted", [](const std::string& folder) { fs::remove_all(folder); }},
        {"all moved", [](const std::string& folder) { fs::rename(folder, folder + "-old"); }},
        {"the log deleted", [](const std::string& folder) { fs::remove(folder + "/current/save.db-wal"); }},
        {"an older save in its place",
         [](const std::string& folder) {
             fs::copy_file(folder + "/copy.db", folder + "/other.db");
             fs::rename(folder + "/other.db", folder + "/current/save.db");
         }},
        {"an older save written over it",
         [](const std::string& folder) { fs::copy_file(folder + "/copy.db", folder + "/current/save.db", fs::copy_options::overwrite_existing); },
         true},
        {"damaged", [](const std::string& folder) { std::ofstream(folder + "/current/save.db") << "no database"; }, true},
    };
    for (const Case& c : cases)
        for (const bool playsOn : {true, false}) {
            CAPTURE(c.what);
            CAPTURE(playsOn);
            Hearing log;
            TestFolder above;
            const std::string folder = above.path + "/save";
            {
                Preferences save(folder);
                for (int i = 0; i < KEYS; ++i)
                    save.setInt(key(i), OLD);
                save.setInt("gone", 1);
                save.commitFrame();
                save.remove("gone");
                save.commitFrame();
                if (c.secured)
                    save.secure();
                c.happens(folder);
                if (playsOn)
                    save.setInt("after", 2);
                save.commitFrame();
                save.finish();
                CHECK(save.rescues() == 1);
                CHECK(!save.failing());
            }
            Preferences save(folder);
            CHECK(save.problem() == "");
            CHECK(!save.restored());
            CHECK(owned(save) == KEYS);
            CHECK(save.getInt("after") == (playsOn ? 2 : 0));
            CHECK(!save.has("gone"));
        }
}

// The next frames try it again, so one failure costs nothing. If all calls fail from one on, as after a kill, what the next start
// finds is a save all the same.
TEST_CASE("whichever call fails while a lost save is written again, nothing is lost") {
    Hearing log;
    for (const bool lasting : {false, true}) {
        int calls = 0;
        for (int call = 0; call <= calls; ++call) {
            CAPTURE(lasting);
            CAPTURE(call);
            TestFolder above;
            const std::string folder = above.path + "/save";
            bool failing = false;
            {
                Preferences save(folder);
                for (int i = 0; i < KEYS; ++i)
                    save.setInt(key(i), OLD);
                save.finish();
                save.setInt("new", NEW);
                fs::rename(folder + "/current", folder + "/moved");
                SystemCalls::watch({.call = call, .error = EIO, .lasting = lasting});
                save.commitFrame();
                save.finish();
                failing = save.failing();
            }
            const int seen = SystemCalls::stop();
            calls = call ? calls : seen;
            CAPTURE(SystemCalls::lastFailed());
            REQUIRE((lasting || !failing));
            Preferences save(folder);
            REQUIRE(save.problem() == "");
            REQUIRE(owned(save) == KEYS);
            REQUIRE((failing || save.getInt("new") == NEW));
        }
    }
}

TEST_CASE("without locks the game plays, and says so in the log") {
    Hearing log;
    TestFolder folder;
    for (int start = 0; start < 2; ++start) {
        SystemCalls::watch({.call = 1, .error = EOPNOTSUPP, .lasting = true, .names = "flock fcntl fcntl64"});
        Preferences save(folder.path);
        CHECK(save.problem() == "");
        CHECK(save.getInt("n") == start);
        save.setInt("n", start + 1);
        save.commitFrame();
        CHECK(!save.failing());
        SystemCalls::stop();
    }
    REQUIRE(log.lines.size() == 2);
    CHECK(log.lines[0].find("can't be locked") != std::string::npos);
}

TEST_CASE("what is no file of ours in the place of one doesn't stop the start") {
    struct Case {
        const char* what;
        void (*make)(const std::string& place);
    };
    const Case cases[] = {{"a pipe", [](const std::string& place) { REQUIRE(mkfifo(place.c_str(), 0600) == 0); }},
                          {"a folder", [](const std::string& place) { fs::create_directory(place); }},
                          {"a giant", [](const std::string& place) {
                               std::ofstream{place};
                               fs::resize_file(place, 1LL << 40);
                           }}};
    for (const Case& c : cases)
        for (const char* name : {"/current/save.db", "/current/save.db-wal", "/copy.db"}) {
            CAPTURE(c.what);
            CAPTURE(name);
            Hearing log;
            TestFolder folder;
            makeSave(folder);
            fs::remove(folder.path + name);
            c.make(folder.path + name);
            Preferences save(folder.path);
            CHECK(save.problem() == "");
            CHECK(owned(save) == KEYS);
            CHECK(save.restored() == (std::string(name) != "/copy.db"));
        }
}
