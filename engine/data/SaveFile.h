#pragma once
#include <string>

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
class SaveFile {
public:
    explicit SaveFile(const std::string& folder);
    ~SaveFile();
    SaveFile(const SaveFile&) = delete;
    const std::string& problem() const { return trouble; }
    bool restored() const { return wentBack; }
    const std::string& lastError() const { return lastFault; }  // why the last transaction failed

    using Taker = void (*)(void* into, std::string_view key, SavedValue&& value);
    void readAll(Taker taker, void* into);
    bool begin();
    bool write(std::string_view key, const SavedValue& value);  // a value of kind None deletes the entry
    bool end(bool good);                                        // false: nothing of the transaction was written
    void secure();                                              // flushes everything to the disk
    void renewCopy();                                           // unless the database has been damaged since the start

private:
    enum Found { Whole, Missing, Damaged, Unusable };
    void start();
    bool lock();
    void restore();
    Found open(const std::string& file);
    Found verify();
    Found readRows(Taker taker, void* into);
    Found failure() const;
    void close();
    void setAside(const std::string& place);
    bool make(const std::string& from);
    void copyAway();
    bool run(const char* statement);
    std::string said() const;

    const std::string folder, current, copy;
    std::string trouble, lastFault;
    bool wentBack = false;
    int lockFile = -1;
    sqlite3* database = nullptr;
    sqlite3_stmt *put = nullptr, *drop = nullptr;
};
