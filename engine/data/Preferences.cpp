/*
 * Holds all entries in a map and brings the changed ones to the save file, one transaction per
 * frame. The setters compare with the present value and pass real changes to Inner::change(),
 * which marks the entry and queues it once; commitFrame() writes the queue and clears it only
 * after success. If the files have vanished, rescue() and writeAnew() write the whole map instead.
 * finish() goes further and compares the database with the map before the copy is renewed.
 */
#include "engine/data/Preferences.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/base/TextMap.h"
#include "engine/data/SaveFile.h"
#include <algorithm>
#include <csignal>
#include <cstring>
#include <limits>
#include <unistd.h>

// Counted in calls of rescue(), which commitFrame() makes in each frame as long as changes are
// waiting.
static constexpr int FRAMES_BETWEEN_RESCUES = 60;  // while they fail

namespace {
struct Entry {
    SavedValue value;
    bool changed = false;
};
}  // namespace

struct Preferences::Inner {
    SaveFile file;
    // Since nothing is erased, the pointers in `changed` can't lose their entry. They also need a
    // map that leaves its elements in place when it grows.
    TextMap<Entry> entries;  // removed ones stay, without a value
    std::vector<std::pair<const std::string, Entry>*> changed;
    int changes = 0, saves = 0, deadly = 0, rescues = 0, untilRescue = 0;
    bool before = false, failed = false;

    explicit Inner(const std::string& folder) : file(folder) {}
    const SavedValue* find(std::string_view key, SavedValue::Kind kind) const {
        const auto at = entries.find(key);
        return at != entries.end() && at->second.value.kind == kind ? &at->second.value : nullptr;
    }
    // Returns the entry, which is written at the end of the frame.
    SavedValue& change(std::string_view key) {
        // Counts each call, while the entry is queued once: going from 1 to 2 and back to 1 in one
        // frame makes two changes and one write.
        ++changes;
        auto at = entries.find(key);
        if (at == entries.end())
            at = entries.emplace(std::string(key), Entry()).first;
        if (!at->second.changed) {
            at->second.changed = true;
            changed.push_back(&*at);
        }
        return at->second.value;
    }
    // To be called only when the changes are in the file: it empties the queue, and what is no
    // longer queued isn't written by commitFrame().
    void noteSaved() {
        for (auto* entry : changed)
            entry->second.changed = false;
        changed.clear();
    }
    // Logs only the first of several failures in a row, as a full disk would otherwise fill the
    // log frame by frame.
    void noteOutcome(bool good) {
        if (!good && !failed)
            logError("the game can't be saved: {}", file.lastError());
        failed = !good;
    }
    bool rescue();
    void writeAnew();
    bool isOnDisk();
};

Preferences::Preferences(const std::string& folder) : inner(new Inner(folder)) {
    // Fills the map directly and not through change(), so what was loaded is neither queued nor
    // counted as a change.
    inner->file.readAll(
        [](void* into, std::string_view key, SavedValue&& value) { static_cast<Inner*>(into)->entries[std::string(key)].value = std::move(value); },
        inner);
}
Preferences::~Preferences() {
    commitFrame();
    delete inner;
}
const std::string& Preferences::problem() const { return inner->file.problem(); }
bool Preferences::startedTwice() const { return inner->file.startedTwice(); }
bool Preferences::restored() const { return inner->file.restored(); }
bool Preferences::failing() const { return inner->failed; }

bool Preferences::has(std::string_view key) const {
    const auto at = inner->entries.find(key);
    // A removed entry is still in the map, so finding the key isn't enough.
    return at != inner->entries.end() && at->second.value.kind != SavedValue::None;
}
const std::string* Preferences::find(std::string_view key) const {
    const SavedValue* value = inner->find(key, SavedValue::Text);
    return value ? &value->text : nullptr;
}
std::string Preferences::getText(std::string_view key, std::string_view otherwise) const {
    const std::string* text = find(key);
    return text ? *text : std::string(otherwise);
}
int Preferences::getInt(std::string_view key, int otherwise) const {
    const SavedValue* value = inner->find(key, SavedValue::Int);
    return value ? value->whole : otherwise;
}
float Preferences::getFloat(std::string_view key, float otherwise) const {
    const SavedValue* value = inner->find(key, SavedValue::Float);
    return value ? value->real : otherwise;
}

// Setting the present value again costs no transaction.
void Preferences::setText(std::string_view key, std::string_view text) {
    if (const std::string* old = find(key); old && *old == text)
        return;
    SavedValue& value = inner->change(key);
    value.kind = SavedValue::Text;
    value.text = text;
}
void Preferences::setInt(std::string_view key, int number) {
    if (const SavedValue* old = inner->find(key, SavedValue::Int); old && old->whole == number)
        return;
    SavedValue& value = inner->change(key);
    value.kind = SavedValue::Int;
    value.whole = number;
}
void Preferences::setFloat(std::string_view key, float number) {
    // NaN has many bit patterns. With a single one, setting NaN twice compares as equal below and
    // causes no second write.
    if (number != number)
        number = std::numeric_limits<float>::quiet_NaN();  // the one that the database can hold
    // Compares bits, so that 0 and -0 count as different and NaN equals itself.
    if (const SavedValue* old = inner->find(key, SavedValue::Float); old && !std::memcmp(&old->real, &number, sizeof number))
        return;
    SavedValue& value = inner->change(key);
    value.kind = SavedValue::Float;
    value.real = number;
}
void Preferences::remove(std::string_view key) {
    // Without this test, removing an unknown key would create an entry and queue it.
    if (has(key))
        inner->change(key).kind = SavedValue::None;
}

int Preferences::rescues() const { return inner->rescues; }
int Preferences::saves() const { return inner->saves; }
int Preferences::changes() const { return inner->changes; }
void Preferences::dieAtSave(int number, bool before) {
    inner->deadly = number;
    inner->before = before;
}
// Writes everything again if the files are gone. False: they aren't.
bool Preferences::Inner::rescue() {
    // True means that the files are gone, even if writing them failed or was put off;
    // commitFrame() then must not start its own transaction.
    if (!file.problem().empty() || !file.isGone())
        return false;
    // The counter starts at 0, so the first attempt comes at once. After a failure it is set to
    // 60, and the 60th call from then on tries again.
    if (--untilRescue <= 0)
        writeAnew();
    return true;
}
void Preferences::Inner::writeAnew() {
    const bool good = file.writeAnew(
        [](void* from, SaveFile& into) {
            // Takes all entries that have a value, queued or not, because the new database starts
            // without any. That also covers the queue, which is cleared on success.
            for (const auto& [key, entry] : static_cast<Inner*>(from)->entries)
                if (entry.value.kind != SavedValue::None && !into.write(key, entry.value))
                    return false;
            return true;
        },
        this);
    noteOutcome(good);
    untilRescue = good ? 0 : FRAMES_BETWEEN_RESCUES;
    if (good) {
        ++rescues;
        noteSaved();
        logError("the save was moved, deleted or replaced during play; all of it was written again");
    }
}

static bool isSame(const SavedValue& a, const SavedValue& b) {
    if (a.kind == SavedValue::Text)
        return b.kind == a.kind && a.text == b.text;
    return b.kind == a.kind && (a.kind == SavedValue::Int ? a.whole == b.whole : std::memcmp(&a.real, &b.real, sizeof a.real) == 0);
}
// Whether the database holds what is in memory. It doesn't if another program has written over it.
bool Preferences::Inner::isOnDisk() {
    struct Comparison {
        const Inner& own;
        std::ptrdiff_t read = 0, same = 0;
    } comparison{*this};
    // Counts the entries on disk and those among them that equal the ones in memory.
    const bool readable = file.readAgain(
        [](void* into, std::string_view key, SavedValue&& value) {
            auto& [own, read, same] = *static_cast<Comparison*>(into);
            const auto at = own.entries.find(key);
            ++read;
            same += at != own.entries.end() && isSame(value, at->second.value);
        },
        &comparison);
    const auto owned = std::ranges::count_if(entries, [](const auto& entry) { return entry.second.value.kind != SavedValue::None; });
    // Both counts are needed. With three entries in memory, a database with two of them and a
    // foreign one gives read 3 but same 2; one with all three and a foreign one gives same 3 but
    // read 4.
    return readable && comparison.read == owned && comparison.same == owned;
}

void Preferences::commitFrame() {
    Inner& in = *inner;
    // The order matters: without changes nothing else is asked, and rescue() comes last because it
    // may write everything itself.
    if (in.changed.empty() || !problem().empty() || in.rescue())
        return;
    Allocations::noteUnsteady();
    // Commits are numbered from 1, so a `deadly` of 0 never matches.
    const bool dies = ++in.saves == in.deadly;
    bool good = in.file.begin();
    // After the first failure the other entries are skipped. Removed ones are passed on too, with
    // the kind None.
    for (const auto* entry : in.changed)
        good = good && in.file.write(entry->first, entry->second.value);
    // Here the transaction is still open, so a restart must find none of this frame; at the second
    // kill it has been ended. SIGKILL can't be caught, so no destructor tidies up.
    if (dies && in.before)
        kill(getpid(), SIGKILL);
    // Called even if begin() or a write failed, and told so by `good`.
    good = in.file.end(good);
    if (dies)
        kill(getpid(), SIGKILL);
    if (good)  // else, as on a full disk, all of it is tried again at the end of the next frame
        in.noteSaved();
    in.noteOutcome(good);
}
void Preferences::secure() {
    // Drops the waiting time after a failed rescue, since there may be no later frame. The direct
    // call also finds vanished files when nothing has changed, where commitFrame() would return at
    // once.
    inner->untilRescue = 0;
    inner->rescue();
    commitFrame();
    inner->file.secure();
}
void Preferences::finish() {
    secure();
    // Comparing makes sense only if everything in memory should be on disk, thus not after a
    // failed commit.
    if (problem().empty() && !failing() && !inner->isOnDisk())
        inner->writeAnew();
    else
        inner->file.renewCopy();
}
