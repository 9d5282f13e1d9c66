#include "engine/data/SaveFile.h"
#include "engine/base/Logging.h"
#include "engine/data/SaveLog.h"
#include "engine/data/WholeFile.h"
#include <algorithm>
#include <cerrno>
#include <cstring>
#include <ctime>
#include <fcntl.h>
#include <filesystem>
#include <limits>
#include <sqlite3.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

namespace fs = std::filesystem;

// Only this process uses the database, so SQLite needs no shared memory for it. The checkpoint interval is large: the log is
// copied into the database at starts and flushes, not during a run.
static constexpr const char* SET_UP =
    "PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 8000;";
static constexpr const char* SCHEMA = "CREATE TABLE entries (key BLOB PRIMARY KEY, value, sum INTEGER) WITHOUT ROWID;";
static constexpr const char* WITHOUT_LOCKS = "unix-none";  // SQLite's name for it
static constexpr std::string_view ASIDE = "damaged-";
static constexpr int STARTS_FOR = 10;  // seconds until a slow machine shows the window

SaveFile::SaveFile(const std::string& folder)
    : folder(folder), current(folder + "/current"), next(folder + "/next"), copy(folder + "/copy.db"), file(current + "/save.db") {
    if (!lock() || !start())
        trouble = reason == RUNS_TWICE ? reason : textOf("存档打不开：the save in {} can't be opened: {}", folder, reason);
    if (!trouble.empty())
        close();
}
SaveFile::~SaveFile() {
    close();
    if (lockFile >= 0)
        ::close(lockFile);
}

// Notes why something failed; true when it didn't.
bool SaveFile::went(const std::error_code& error) {
    if (error)
        reason = error.message();
    return !error;
}
static std::error_code systemError() { return {errno, std::generic_category()}; }

// The system frees the lock when the process ends, however it ends. The file's time tells a second copy when the first began.
bool SaveFile::lock() {
    std::error_code error;
    fs::create_directories(folder, error);
    if (!went(error))
        return false;
    const int fresh = ::open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (fresh < 0)
        return went(systemError());
    if (lockFile >= 0)
        ::close(lockFile);
    lockFile = fresh;
    int answer;
    while ((answer = flock(lockFile, LOCK_EX | LOCK_NB)) != 0 && errno == EINTR)
        continue;
    if (answer != 0 && errno == EWOULDBLOCK) {
        reason = RUNS_TWICE;
        struct stat about = {};
        twice = fstat(lockFile, &about) == 0 && std::abs(std::time(nullptr) - about.st_mtime) < STARTS_FOR;
        return false;
    }
    futimens(lockFile, nullptr);
    struct flock range = {};  // SQLite's own locks are of this kind
    range.l_type = F_WRLCK;
    locks = answer == 0 && fcntl(lockFile, F_GETLK, &range) == 0;
    if (!locks)
        logWarning("the save can't be locked ({}): a second copy of the game would damage it", systemError().message());
    return true;
}

bool SaveFile::start() {
    Found found = open(file);
    if (found == Missing || found == Damaged) {
        found = restore();
        if (found == Whole)
            found = open(file);
    }
    if (found != Whole || !prepare())
        return false;
    copyAway();
    return true;
}
bool SaveFile::prepare() {
    const bool good = sqlite3_prepare_v2(database, "REPLACE INTO entries VALUES (?1, ?2, ?3)", -1, &put, nullptr) == SQLITE_OK
                      && sqlite3_prepare_v2(database, "DELETE FROM entries WHERE key = ?1", -1, &drop, nullptr) == SQLITE_OK
                      && run("BEGIN IMMEDIATE; ROLLBACK");  // fails when the database or its log is read-only
    if (!good) {
        reason = said();
        return false;
    }
    copiesLogAtClose(true);
    identify();
    return true;
}

// --- Restoring ---

// Puts the best save that is left in the place of what is missing or damaged, else an empty one. A save that can't be read at
// this moment may be whole. Then nothing moves, the player learns why, and the next start tries again.
SaveFile::Found SaveFile::restore() {
    close();
    std::vector<std::string> older = {copy};
    if (!listAside(older))
        return Unusable;
    Found found = Missing, ofCopy = Missing;
    for (std::size_t i = 0; i < older.size() && (found == Missing || found == Damaged); ++i) {
        found = makeNext(older[i]);
        if (i == 0)
            ofCopy = found;
    }
    const bool left = found == Whole;
    if (found == Missing || found == Damaged)
        found = makeNext("");
    if (found != Whole || !replaceCurrent())
        return Unusable;
    if (left)
        logError("the save was lost or damaged; the game goes on from its last copy");
    wentBack = left;
    if (ofCopy == Damaged)
        setAside(copy);
    return Whole;
}

// Appends what earlier starts have set aside, the latest first.
bool SaveFile::listAside(std::vector<std::string>& places) {
    std::error_code error;
    std::vector<int> numbers;
    for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
        if (const std::string name = entry->path().filename(); name.starts_with(ASIDE))
            numbers.push_back(intOf(name.substr(ASIDE.size())));
    std::ranges::sort(numbers, std::greater());
    for (const int number : numbers)
        places.push_back(asidePlace(number));
    lastAside = numbers.empty() ? 0 : numbers.front();
    return went(error);
}
std::string SaveFile::asidePlace(int number) const { return textOf("{}/{}{}", folder, ASIDE, number); }
bool SaveFile::setAside(const std::string& place) {
    std::error_code error;
    fs::rename(place, asidePlace(lastAside + 1), error);
    if (!error)
        logError("the old save is kept as {}{}", ASIDE, ++lastAside);
    return went(error);
}

// Makes next/ from an older save, which stays as it is, or an empty one. Only what is whole stays there.
SaveFile::Found SaveFile::makeNext(const std::string& from) {
    const std::string made = next + "/save.db";
    std::error_code error;
    fs::remove_all(next, error);
    if (!error)
        fs::create_directories(next, error);
    Found found = !went(error) ? Unusable : from.empty() ? createEmpty(made) : fetch(from, made);
    if (found == Whole)
        found = open(made);
    close();
    if (found != Whole)
        fs::remove_all(next, error);
    return found;
}
SaveFile::Found SaveFile::createEmpty(const std::string& made) {
    const int flags = SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE;
    const bool good = sqlite3_open_v2(made.c_str(), &database, flags, locks ? nullptr : WITHOUT_LOCKS) == SQLITE_OK && run(SCHEMA);
    if (!good)
        reason = said();
    close();
    return good ? Whole : Unusable;
}
SaveFile::Found SaveFile::fetch(const std::string& from, const std::string& made) {
    std::error_code error;
    const bool inFolder = fs::is_directory(from, error);
    for (const char* part : {"", "-wal"}) {
        const std::string source = (inFolder ? from + "/save.db" : from) + part;
        std::string bytes;
        const Found found = read(source, bytes);
        if (found != Whole && (found == Unusable || !*part))
            return found;
        if (found == Whole && !WholeFile::write(made + part, bytes)) {
            went(systemError());
            return Unusable;
        }
    }
    return Whole;
}

// If next/ can't take the place of current/, that returns.
bool SaveFile::replaceCurrent() {
    std::error_code error, ignored;
    const fs::file_type old = fs::symlink_status(current, error).type();
    const bool free = old == fs::file_type::not_found, aside = !free && went(error) && setAside(current);
    if (free || aside)
        fs::rename(next, current, error);
    const bool replaced = (free || aside) && went(error);
    if (!replaced) {
        if (aside)
            fs::rename(asidePlace(lastAside), current, ignored);
        fs::remove_all(next, ignored);
    }
    return replaced;
}

// --- Opening ---

// A pipe, a folder or a giant in the place of a file holds no save.
SaveFile::Found SaveFile::read(const std::string& place, std::string& bytes) {
    std::error_code error;
    const fs::file_type type = fs::status(place, error).type();
    if (type == fs::file_type::not_found)
        return Missing;
    if (!went(error))
        return Unusable;
    if (type != fs::file_type::regular)
        return Damaged;
    if (WholeFile::read(place, bytes))
        return Whole;
    if (errno == EFBIG)
        return Damaged;
    went(systemError());
    return Unusable;
}

// SQLite opens a file read-only when its header names a format that it can't write. Here that can only be damage.
static bool namesNewerFormat(const std::string& bytes) {
    constexpr std::size_t WRITE_VERSION_OFFSET = 18, NEWEST_VERSION = 2;
    return bytes.size() > WRITE_VERSION_OFFSET && static_cast<unsigned char>(bytes[WRITE_VERSION_OFFSET]) > NEWEST_VERSION;
}

SaveFile::Found SaveFile::open(const std::string& place) {
    std::string bytes;
    if (const Found found = read(place, bytes); found != Whole)
        return found;
    if (namesNewerFormat(bytes))
        return Damaged;
    const std::string log = place + "-wal";
    if (const Found found = read(log, bytes); found == Damaged || found == Unusable)
        return found;
    if (SaveLog::mend(bytes)) {
        if (!WholeFile::write(log, bytes)) {
            went(systemError());
            return Unusable;
        }
        logError("the save's log was damaged; the last changes may be lost");
        wentBack = true;
    }
    // SQLite also speaks of damage when it couldn't read a page at this moment. So it is asked twice.
    const Found found = openDatabase(place);
    return found == Damaged ? openDatabase(place) : found;
}
SaveFile::Found SaveFile::openDatabase(const std::string& place) {
    close();
    const bool opened = sqlite3_open_v2(place.c_str(), &database, SQLITE_OPEN_READWRITE, locks ? nullptr : WITHOUT_LOCKS) == SQLITE_OK;
    copiesLogAtClose(false);  // Nothing is written into it until it is known to be whole.
    // A save from somebody else may hold statements of its own, which could run for ever.
    for (const int statements : {SQLITE_DBCONFIG_ENABLE_VIEW, SQLITE_DBCONFIG_ENABLE_TRIGGER})
        if (database)
            sqlite3_db_config(database, statements, 0, nullptr);
    return opened && run(SET_UP) ? verify(nullptr, nullptr) : failure();
}
void SaveFile::copiesLogAtClose(bool does) {
    if (database)
        sqlite3_db_config(database, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, int(!does), nullptr);
}
SaveFile::Found SaveFile::verify(Taker taker, void* into) {
    sqlite3_stmt* check = nullptr;
    sqlite3_prepare_v2(database, "PRAGMA integrity_check(1)", -1, &check, nullptr);
    const bool answered = sqlite3_step(check) == SQLITE_ROW;
    const auto* const verdict = answered ? reinterpret_cast<const char*>(sqlite3_column_text(check, 0)) : nullptr;
    const bool whole = verdict && std::string_view(verdict) == "ok";
    const Found found = answered ? whole ? Whole : Damaged : failure();
    sqlite3_finalize(check);
    return found == Whole ? readRows(taker, into) : found;
}
// A full disk or a missing permission is no damage: the save must stay where it is.
SaveFile::Found SaveFile::failure() {
    reason = said();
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

// --- A folder that is moved or replaced during play ---

std::string SaveFile::partOf(int part) const { return file + (part ? "-wal" : ""); }
void SaveFile::identify() {
    for (int part = 0; part < 2; ++part) {
        struct stat about = {};
        const bool known = stat(partOf(part).c_str(), &about) == 0;
        identities[part] = known ? Identity{about.st_dev, about.st_ino} : Identity{};
    }
}
bool SaveFile::isGone() const {
    for (int part = 0; part < 2; ++part) {
        struct stat about = {};
        const bool there = stat(partOf(part).c_str(), &about) == 0;
        if (there ? identities[part] != Identity{} && identities[part] != Identity{about.st_dev, about.st_ino} : errno == ENOENT || errno == ENOTDIR)
            return true;
    }
    return !database;
}

// SQLite would go on writing into the files that it has open, wherever they are now.
bool SaveFile::writeAnew(Giver giver, void* from) {
    copiesLogAtClose(false);  // By their names, it would find the files of others.
    close();
    std::vector<std::string> older;
    bool good = lock() && listAside(older) && makeNext("") == Whole && openDatabase(next + "/save.db") == Whole && prepare() && begin();
    good = good && end(giver(from, *this));
    close();
    good = good && replaceCurrent() && openDatabase(file) == Whole && prepare();
    if (good)
        copyAway();
    else
        close();
    return good;
}

// --- Saving ---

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
    std::uint32_t sum = 2166136261u;  // FNV-1a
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
    if (trouble.empty() && readRows(taker, into) != Whole) {  // It was whole a moment ago.
        trouble = textOf("存档读不了：the save in {} can't be read: {}", folder, said());
        close();
    }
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
    reason = said();
    if (database && !sqlite3_get_autocommit(database))
        run("ROLLBACK");
    return false;
}
void SaveFile::secure() {
    if (database && !run("PRAGMA wal_checkpoint(TRUNCATE)"))
        logWarning("the save stays in its log: {}", said());
}
void SaveFile::renewCopy() {
    if (database)
        copyAway();
}
bool SaveFile::readAgain(Taker taker, void* into) {
    if (database)
        sqlite3_db_release_memory(database);
    return database && verify(taker, into) == Whole;
}
