#pragma once
#include <string>
#include <system_error>
#include <utility>
#include <vector>

struct sqlite3;
struct sqlite3_stmt;

// One value of the save; a text may hold any bytes.
struct SavedValue {
    enum Kind : char { None, Int, Float, Text } kind = None;
    int whole = 0;
    float real = 0;
    std::string text;
};

// The SQLite database behind Preferences. It checks the database at the start, falls back to the last intact copy, renews
// that copy and writes values in transactions. Only one process at a time may use the folder.
//
// Only a file whose content is wrong counts as damaged. While an older save is there that can't be read for another reason,
// such as a full disk, there is a problem() instead of a new game, and the folder stays as it was.
class SaveFile {
public:
    explicit SaveFile(const std::string& folder);
    ~SaveFile();
    SaveFile(const SaveFile&) = delete;
    const std::string& problem() const { return trouble; }
    bool startedTwice() const { return twice; }  // The problem is another copy of the game that is only starting itself.
    bool restored() const { return wentBack; }
    const std::string& lastError() const { return reason; }  // why the last transaction failed

    using Taker = void (*)(void* into, std::string_view key, SavedValue&& value);
    void readAll(Taker taker, void* into);
    bool begin();
    bool write(std::string_view key, const SavedValue& value);  // a value of kind None deletes the entry
    bool end(bool good);                                        // false: nothing of the transaction was written
    void secure();                                              // flushes everything to the disk
    void renewCopy();

    // Reads the database again, past SQLite's memory. False: it has been damaged since the start, or can't be read.
    bool readAgain(Taker taker, void* into);

    // Whether the files were moved, deleted or replaced while they were open, as programs that synchronise folders do.
    bool isGone() const;
    // Begins a new database in their place. `giver` writes all values into it, and returns whether that went well.
    using Giver = bool (*)(void* from, SaveFile& into);
    bool writeAnew(Giver giver, void* from);

private:
    enum Found { Whole, Missing, Damaged, Unusable };  // Unusable: nobody knows at this moment
    using Identity = std::pair<unsigned long long, unsigned long long>;
    static constexpr const char* RUNS_TWICE = "游戏已经在运行：another copy of the game is running";
    bool lock();
    bool start();
    bool prepare();
    Found restore();
    bool listAside(std::vector<std::string>& places);
    std::string asidePlace(int number) const;
    bool setAside(const std::string& place);
    Found makeNext(const std::string& from);
    Found createEmpty(const std::string& made);
    Found fetch(const std::string& from, const std::string& made);
    bool replaceCurrent();
    Found read(const std::string& place, std::string& bytes);
    Found open(const std::string& place);
    Found openDatabase(const std::string& place);
    void copiesLogAtClose(bool does);
    Found verify(Taker taker, void* into);
    Found readRows(Taker taker, void* into);
    Found failure();
    void close();
    std::string partOf(int part) const;
    void identify();
    void copyAway();
    bool run(const char* statement);
    std::string said() const;
    bool went(const std::error_code& error);

    const std::string folder, current, next, copy, file;
    std::string trouble, reason;
    bool wentBack = false, locks = true, twice = false;
    int lockFile = -1, lastAside = 0;
    Identity identities[2];  // of the database and its log
    sqlite3* database = nullptr;
    sqlite3_stmt *put = nullptr, *drop = nullptr;
};
