#include "engine/data/SaveFile.h"
#include "engine/base/Logging.h"
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <limits>
#include <sqlite3.h>
#include <sys/file.h>
#include <unistd.h>

namespace fs = std::filesystem;

static constexpr const char* SET_UP =  // a large checkpoint interval: the log is copied into the database at starts and flushes, not during a run
    "PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 8000;";
static constexpr const char* SCHEMA = "CREATE TABLE entries (key BLOB PRIMARY KEY, value, sum INTEGER) WITHOUT ROWID;";

SaveFile::SaveFile(const std::string& folder) : folder(folder), current(folder + "/current"), copy(folder + "/copy.db") {
    std::error_code error;
    fs::create_directories(folder, error);
    if (error)
        trouble = textOf("the save can't be opened: {}", error.message());
    else if (lock())
        start();
    if (!trouble.empty())
        close();
}
SaveFile::~SaveFile() {
    close();
    if (lockFile >= 0)
        ::close(lockFile);
}

// The system frees the lock when the process ends, however it ends.
bool SaveFile::lock() {
    lockFile = ::open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (lockFile >= 0 && flock(lockFile, LOCK_EX | LOCK_NB) == 0)
        return true;
    trouble = lockFile < 0 ? "the save can't be opened: its folder is not writable" : "another copy of the game is running";
    return false;
}

void SaveFile::start() {
    Found found = open(current + "/save.db");
    if (found == Missing || found == Damaged) {
        restore();
        found = open(current + "/save.db");
    }
    if (found != Whole)
        trouble = textOf("the save can't be opened: {}", said());
    else if (sqlite3_db_readonly(database, "main"))
        trouble = "the save can't be opened: it is read-only";
    else if (sqlite3_prepare_v2(database, "REPLACE INTO entries VALUES (?1, ?2, ?3)", -1, &put, nullptr) != SQLITE_OK
             || sqlite3_prepare_v2(database, "DELETE FROM entries WHERE key = ?1", -1, &drop, nullptr) != SQLITE_OK)
        trouble = said();
    else
        copyAway();
}

// Puts the last good copy, else an empty database, in the place of what is missing or damaged.
void SaveFile::restore() {
    close();
    std::error_code error;
    if (fs::exists(current, error))
        setAside(current);
    const bool copied = fs::exists(copy, error);
    wentBack = copied && make(copy);
    if (wentBack)
        logError("the save was lost or damaged; the game goes on from its last copy");
    else {
        if (copied)
            setAside(copy);
        make("");
    }
}
void SaveFile::setAside(const std::string& place) {
    int number = 1;
    std::error_code error;
    auto name = [&] { return folder + "/damaged-" + std::to_string(number); };
    while (fs::exists(name(), error))
        ++number;
    fs::rename(place, name(), error);
    logError("the save is damaged; it is kept as damaged-{}", number);
}
// Makes the database in a folder beside, checks it, and renames that folder. A kill in between leaves the old state or
// the new one.
bool SaveFile::make(const std::string& from) {
    const std::string next = folder + "/next", file = next + "/save.db";
    std::error_code error;
    fs::remove_all(next, error);
    fs::create_directories(next, error);
    if (from.empty()) {
        sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, nullptr);
        run(SCHEMA);
        close();
    } else
        fs::copy_file(from, file, error);
    const bool good = !error && open(file) == Whole;
    close();
    if (good)
        fs::rename(next, current, error);
    return good && !error;
}

// SQLite opens a file read-only when its header names a format that it can't write. Here that can only be damage.
static bool namesNewerFormat(const std::string& file) {
    constexpr int WRITE_VERSION_OFFSET = 18, NEWEST_VERSION = 2;
    return std::ifstream(file, std::ios::binary).ignore(WRITE_VERSION_OFFSET).get() > NEWEST_VERSION;
}

SaveFile::Found SaveFile::open(const std::string& file) {
    std::error_code error;
    if (!fs::exists(file, error))
        return error ? Unusable : Missing;
    if (namesNewerFormat(file))
        return Damaged;
    if (sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE, nullptr) != SQLITE_OK || !run(SET_UP))
        return failure();
    return verify();
}
SaveFile::Found SaveFile::verify() {
    sqlite3_stmt* check = nullptr;
    sqlite3_prepare_v2(database, "PRAGMA integrity_check(1)", -1, &check, nullptr);
    const bool answered = sqlite3_step(check) == SQLITE_ROW;
    const bool whole = answered && std::string_view(reinterpret_cast<const char*>(sqlite3_column_text(check, 0))) == "ok";
    const Found found = answered ? whole ? Whole : Damaged : failure();
    sqlite3_finalize(check);
    return found == Whole ? readRows(nullptr, nullptr) : found;
}
// A full disk or a missing permission is no damage: the save must stay where it is.
SaveFile::Found SaveFile::failure() const {
    switch (sqlite3_errcode(database)) {
    case SQLITE_CORRUPT:
    case SQLITE_NOTADB:
    case SQLITE_ERROR:
    case SQLITE_FORMAT:
    case SQLITE_MISMATCH: return Damaged;
    default: return Unusable;
    }
}
void SaveFile::close() {
    sqlite3_finalize(put);
    sqlite3_finalize(drop);
    sqlite3_close(database);
    put = drop = nullptr;
    database = nullptr;
}
void SaveFile::copyAway() {
    const std::string side = copy + ".part";
    std::error_code error;
    fs::remove(side, error);
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(database, "VACUUM INTO ?1", -1, &statement, nullptr);
    sqlite3_bind_text(statement, 1, side.c_str(), -1, SQLITE_STATIC);
    const bool good = sqlite3_step(statement) == SQLITE_DONE;
    if (good)
        fs::rename(side, copy, error);
    if (!good || error)
        logWarning("no copy of the save could be made: {}", error ? error.message() : said());
    sqlite3_finalize(statement);
}

bool SaveFile::run(const char* statement) { return sqlite3_exec(database, statement, nullptr, nullptr, nullptr) == SQLITE_OK; }
std::string SaveFile::said() const { return database ? sqlite3_errmsg(database) : "no database"; }

// SQLite notices a damaged page, but not a changed byte inside a value, so each row has a checksum.
static std::int64_t sumOf(std::string_view key, const SavedValue& value) {
    std::uint32_t sum = 2166136261u;
    auto add = [&](const void* bytes, std::size_t count) {
        for (std::size_t i = 0; i < count; ++i)
            sum = (sum ^ static_cast<const unsigned char*>(bytes)[i]) * 16777619u;
    };
    add(key.data(), key.size());
    add(&value.kind, 1);
    if (value.kind == SavedValue::Int)
        add(&value.whole, sizeof value.whole);
    if (value.kind == SavedValue::Float)
        add(&value.real, sizeof value.real);
    if (value.kind == SavedValue::Text)
        add(value.text.data(), value.text.size());
    return sum;
}
static std::string_view blob(sqlite3_stmt* row, int column) {
    const void* bytes = sqlite3_column_blob(row, column);
    return {static_cast<const char*>(bytes), std::size_t(sqlite3_column_bytes(row, column))};
}
static SavedValue valueIn(sqlite3_stmt* row) {
    SavedValue value;
    switch (sqlite3_column_type(row, 1)) {
    case SQLITE_INTEGER:
        value.kind = SavedValue::Int;
        value.whole = sqlite3_column_int(row, 1);
        break;
    case SQLITE_FLOAT:
        value.kind = SavedValue::Float;
        value.real = float(sqlite3_column_double(row, 1));
        break;
    case SQLITE_BLOB:
        value.kind = SavedValue::Text;
        value.text = blob(row, 1);
        break;
    default:
        value.kind = SavedValue::Float;
        value.real = std::numeric_limits<float>::quiet_NaN();
        break;  // SQLite stores no other NULL
    }
    return value;
}
SaveFile::Found SaveFile::readRows(Taker taker, void* into) {
    sqlite3_stmt* rows = nullptr;
    if (sqlite3_prepare_v2(database, "SELECT key, value, sum FROM entries", -1, &rows, nullptr) != SQLITE_OK)
        return failure();
    Found found = Whole;
    int step;
    while (found == Whole && (step = sqlite3_step(rows)) == SQLITE_ROW) {
        const std::string_view key = blob(rows, 0);
        SavedValue value = valueIn(rows);
        if (sumOf(key, value) != sqlite3_column_int64(rows, 2))
            found = Damaged;
        else if (taker)
            taker(into, key, std::move(value));
    }
    if (found == Whole && step != SQLITE_DONE)
        found = failure();
    sqlite3_finalize(rows);
    return found;
}
void SaveFile::readAll(Taker taker, void* into) {
    if (trouble.empty())
        readRows(taker, into);
}

bool SaveFile::begin() { return run("BEGIN IMMEDIATE"); }
bool SaveFile::write(std::string_view key, const SavedValue& value) {
    sqlite3_stmt* const statement = value.kind == SavedValue::None ? drop : put;
    sqlite3_bind_blob64(statement, 1, key.data() ? key.data() : "", key.size(), SQLITE_STATIC);
    if (value.kind == SavedValue::Int)
        sqlite3_bind_int(statement, 2, value.whole);
    if (value.kind == SavedValue::Float)
        sqlite3_bind_double(statement, 2, double(value.real));
    if (value.kind == SavedValue::Text)
        sqlite3_bind_blob64(statement, 2, value.text.data(), value.text.size(), SQLITE_STATIC);
    if (statement == put)
        sqlite3_bind_int64(put, 3, sumOf(key, value));
    const bool good = sqlite3_step(statement) == SQLITE_DONE;
    sqlite3_reset(statement);
    return good;
}
bool SaveFile::end(bool good) {
    if (good && run("COMMIT"))
        return true;
    lastFault = said();
    if (!sqlite3_get_autocommit(database))
        run("ROLLBACK");
    return false;
}
void SaveFile::secure() {
    if (database && trouble.empty())
        run("PRAGMA wal_checkpoint(TRUNCATE)");
}
void SaveFile::renewCopy() {
    if (!database || !trouble.empty())
        return;
    sqlite3_db_release_memory(database);  // so that the file is checked, and not the cache
    if (verify() == Whole)
        copyAway();
}
