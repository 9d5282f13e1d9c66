#include "engine/data/ArchiveCache.h"
#include "engine/base/Logging.h"
#include "engine/base/Sha256.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"

static const std::string NOTHING;

struct ArchiveLoad::State {
    int holders = 0;
    Download download;
    std::string file;  // in the cache
    bool opened = false, good = false;
    Archive archive;

    // Opens the archive once its file is in the cache. A damaged file is removed, so that the next load downloads it
    // again.
    void open() {
        if (opened)
            return;
        opened = true;
        std::string bytes, error;
        if (!Files::current().read(file, bytes))
            return;
        good = archive.open(std::move(bytes), error);
        if (!good) {
            logError("{} is damaged: {}", file, error);
            Files::current().remove(file);
        }
    }
};

static void drop(ArchiveLoad::State* state) {
    if (state && --state->holders == 0)
        delete state;
}
ArchiveLoad::ArchiveLoad(const ArchiveLoad& other) : state(other.state) {
    if (state)
        ++state->holders;
}
ArchiveLoad& ArchiveLoad::operator=(const ArchiveLoad& other) {
    if (other.state)
        ++other.state->holders;
    drop(state);
    state = other.state;
    return *this;
}
ArchiveLoad::~ArchiveLoad() { drop(state); }

bool ArchiveLoad::done() const { return !state || state->opened || state->download.done(); }
float ArchiveLoad::progress() const { return done() ? 1 : state->download.progress(); }
const std::string& ArchiveLoad::error() const { return !state || state->opened ? NOTHING : state->download.error(); }
const Archive* ArchiveLoad::archive() const {
    if (!state || !done() || !error().empty())
        return nullptr;
    state->open();
    return state->good ? &state->archive : nullptr;
}
void ArchiveLoad::cancel() {
    if (!done())
        state->download.cancel();
}
void ArchiveLoad::unload() {
    if (!state)
        return;
    state->opened = true;
    state->good = false;
    state->archive = Archive();
}

static constexpr const char* FOLDER = "cache/archives";
static std::string nameOf(const std::string& address) { return sha256(address).substr(0, 32) + "-"; }
static std::string fileOf(const std::string& address, int version) { return textOf("{}/{}{}", FOLDER, nameOf(address), version); }

bool ArchiveCache::has(const std::string& address, int version) const { return Files::current().exists(fileOf(address, version)); }

ArchiveLoad ArchiveCache::load(const std::string& address, int version) {
    ArchiveLoad load;
    load.state = new ArchiveLoad::State;
    load.state->holders = 1;
    load.state->file = fileOf(address, version);
    if (has(address, version)) {
        load.state->open();
        if (load.state->good)
            return load;
        load.state->opened = false;
    }
    Files& files = Files::current();
    for (const std::string& old : files.list(FOLDER))  // other versions are no longer needed
        if (old.starts_with(nameOf(address)))
            files.remove(textOf("{}/{}", FOLDER, old));
    load.state->download = Downloads::current().get({.address = address, .file = load.state->file});
    return load;
}
void ArchiveCache::clear() { Files::current().remove(FOLDER); }
