#include "engine/data/Preferences.h"
#include "tests/engine/Hearing.h"
#include "tests/engine/TestFolder.h"
#include <chrono>
#include <csignal>
#include <doctest/doctest.h>
#include <random>
#include <sqlite3.h>
#include <sys/wait.h>
#include <unistd.h>

namespace fs = std::filesystem;

TEST_CASE("what was saved is there again, of its own kind, under any key") {
    TestFolder folder;
    const std::string key("\0k\xff'; DROP", 10), text("金\0\xfe", 5);
    {
        Preferences save(folder.path);
        save.setText(key, text);
        save.setText("", "empty key");
        save.setInt("n", -7);
        save.setFloat("f", 0.1f);
        save.setFloat("nan", 0.0f / 0.0f);
        save.setText("gone", "x");
        save.commitFrame();
        save.remove("gone");
        save.setInt("n", -8);
    }
    Preferences save(folder.path);
    CHECK(save.problem() == "");
    CHECK(save.getText(key) == text);
    CHECK(save.getText("") == "empty key");
    CHECK(save.getInt("n", 1) == -8);
    CHECK(save.getFloat("f") == 0.1f);
    CHECK(save.getFloat("nan") != save.getFloat("nan"));
    CHECK(!save.has("gone"));
    CHECK(save.getText("n", "other kind") == "other kind");
    CHECK(!save.restored());
}
TEST_CASE("only one process has a save, and the second changes nothing") {
    TestFolder folder;
    Preferences first(folder.path), second(folder.path);
    CHECK(first.problem() == "");
    CHECK(second.problem() == "游戏已经在运行：another copy of the game is running");
    second.setInt("n", 1);
    second.secure();
    CHECK(second.getInt("n") == 1);
    first.setInt("n", 2);
    first.commitFrame();
}
TEST_CASE("a copy that starts within seconds of the first is a double click's second") {
    TestFolder folder;
    const fs::path lock = folder.path + "/lock";
    const fs::file_time_type now = fs::file_time_type::clock::now();
    folder.write("lock", "");
    fs::last_write_time(lock, now - std::chrono::hours(1));  // of an earlier evening
    Preferences first(folder.path);
    CHECK(Preferences(folder.path).startedTwice());
    for (const int hours : {-1, 8}) {  // A clock may be set back while the game runs.
        fs::last_write_time(lock, now + std::chrono::hours(hours));
        CHECK(!Preferences(folder.path).startedTwice());
    }
}

// The test flips bytes, truncates and empties the file. Whatever happens to it, the game starts with the state of this
// start or of the last one, and keeps the damaged file.
TEST_CASE("a damaged save is set aside and the last good copy is used") {
    Hearing log;
    std::mt19937 chance(5);
    int restored = 0;
    TestFolder sound;
    for (int start = 1; start <= 3; ++start) {  // the copy is made at the third
        Preferences save(sound.path);
        for (int i = 0; i < 200 && start < 3; ++i)
            save.setText("key" + std::to_string(i), "value " + std::to_string(start));
    }
    for (int round = 0; round < 60; ++round) {
        CAPTURE(round);
        TestFolder folder;
        fs::copy(sound.path, folder.path, fs::copy_options::recursive);
        std::string bytes = folder.read("current/save.db");
        if (round % 3 == 0)
            bytes.resize(chance() % bytes.size());
        else
            for (int i = 0; i < (round % 3 == 1 ? 1 : 50); ++i)
                bytes[chance() % bytes.size()] ^= char(1 << chance() % 8);
        folder.write("current/save.db", bytes);
        Preferences save(folder.path);
        REQUIRE(save.problem() == "");
        for (int i = 0; i < 200; ++i)
            REQUIRE(save.getText("key" + std::to_string(i)) == "value 2");
        if (save.restored()) {
            ++restored;
            CHECK(folder.read("damaged-1/save.db").size() == bytes.size());
        }
    }
    CHECK(restored > 30);  // the rest hit unused bytes
}
// Players pass saves on. One with an endless view or trigger would keep the game from starting or saving.
TEST_CASE("a save brings values, and no statements of its own") {
    for (const char* statements : {"ALTER TABLE entries RENAME TO own; CREATE VIEW entries AS SELECT * FROM own;",
                                   "CREATE TRIGGER own AFTER INSERT ON entries BEGIN DELETE FROM entries; END;"}) {
        CAPTURE(statements);
        Hearing log;
        TestFolder folder;
        Preferences(folder.path).setInt("n", 1);
        CHECK(Preferences(folder.path).getInt("n") == 1);  // This start makes the copy.
        sqlite3* database = nullptr;
        REQUIRE(sqlite3_open((folder.path + "/current/save.db").c_str(), &database) == SQLITE_OK);
        REQUIRE(sqlite3_exec(database, statements, nullptr, nullptr, nullptr) == SQLITE_OK);
        sqlite3_close(database);
        {
            Preferences save(folder.path);
            REQUIRE(save.problem() == "");
            save.setInt("m", 2);
        }
        const Preferences save(folder.path);
        CHECK(save.getInt("n") == 1);
        CHECK(save.getInt("m") == 2);
    }
}

TEST_CASE("with the copy damaged as well, both are kept and the game starts anew") {
    Hearing log;
    TestFolder folder;
    {
        Preferences save(folder.path);
        save.setInt("n", 1);
    }
    folder.write("current/save.db", "no database");
    folder.write("copy.db", "nor this");
    {
        Preferences save(folder.path);
        CHECK(save.problem() == "");
        CHECK(!save.has("n"));
        save.setInt("n", 2);
    }
    CHECK(folder.read("damaged-1/save.db") == "no database");
    CHECK(folder.read("damaged-2") == "nor this");
    CHECK(Preferences(folder.path).getInt("n") == 2);
}

TEST_CASE("a kill at a chosen save leaves all of a frame or none") {
    for (const bool before : {true, false}) {
        CAPTURE(before);
        TestFolder folder;
        const pid_t child = fork();
        if (child == 0) {
            Preferences save(folder.path);
            save.dieAtSave(2, before);
            for (int frame = 1; frame <= 3; ++frame) {
                save.setInt("a", frame);
                save.setInt("b", frame);
                save.commitFrame();
            }
            _exit(1);
        }
        int status = 0;
        waitpid(child, &status, 0);
        CHECK(WIFSIGNALED(status));
        Preferences save(folder.path);
        CHECK(save.getInt("a") == (before ? 1 : 2));
        CHECK(save.getInt("b") == (before ? 1 : 2));
    }
}

// A child process moves amounts between purses, one move per frame, and reports each finished one. It is killed at any
// moment, even during its start. KILLS=1000 makes it a long run.
TEST_CASE("a kill at any moment loses and doubles nothing") {
    constexpr int PURSES = 20, TOTAL = PURSES * 1000;
    TestFolder folder;
    std::mt19937 chance(11);
    auto name = [](unsigned i) { return "purse" + std::to_string(i % PURSES); };
    {
        Preferences save(folder.path);
        for (unsigned i = 0; i < PURSES; ++i)
            save.setInt(name(i), TOTAL / PURSES);
    }
    const char* wanted = std::getenv("KILLS");
    int told = 0;
    for (int kills = 0; kills < (wanted ? std::atoi(wanted) : 25); ++kills) {
        int channel[2];
        REQUIRE(pipe(channel) == 0);
        const unsigned seed = unsigned(chance());
        const pid_t child = fork();
        if (child == 0) {
            Preferences save(folder.path);
            std::mt19937 own(seed);
            for (;;) {
                const std::string from = name(own()), to = name(own());
                const int amount = int(own() % 50);
                save.setInt(from, save.getInt(from) - amount);
                save.setInt(to, save.getInt(to) + amount);
                const int moves = save.getInt("moves") + 1;
                save.setInt("moves", moves);
                save.commitFrame();
                if (write(channel[1], &moves, sizeof moves) < 0)
                    _exit(1);
                if (moves % 64 == 0)
                    save.secure();
            }
        }
        close(channel[1]);
        if (kills % 2)
            REQUIRE(read(channel[0], &told, sizeof told) == sizeof told);  // else the start may be hit
        usleep(unsigned(chance()) % 8000);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        for (int moves; read(channel[0], &moves, sizeof moves) == sizeof moves;)
            told = moves;
        close(channel[0]);
        Preferences save(folder.path);
        REQUIRE(save.problem() == "");
        REQUIRE(!save.restored());
        int total = 0;
        for (unsigned i = 0; i < PURSES; ++i)
            total += save.getInt(name(i));
        REQUIRE(total == TOTAL);
        REQUIRE(save.getInt("moves") >= told);  // what was told as saved is saved
        REQUIRE(save.getInt("moves") <= told + 1);
        told = save.getInt("moves");
    }
    CHECK(told > 0);
}
