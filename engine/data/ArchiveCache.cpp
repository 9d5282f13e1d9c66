#include "engine/data/ArchiveCache.h"
#include "engine/base/Background.h"
#include "engine/base/Logging.h"
#include "engine/base/Sha256.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/data/WholeFile.h"
#include <memory>
#include <utility>

static const std::string NOTHING;

// First the cached file is opened, if there is one. Otherwise, or if that is damaged, it is downloaded and then opened.
struct ArchiveLoad::State {
    int holders = 0;
    std::string address, file;  // of the server, and in the cache
    bool cached = false, finished = false, good = false;
    Download download;
    std::string damage, error;
    Archive archive;
    std::unique_ptr<Background> opening;  // It uses what stands above. So it comes last: its end is waited for first.

    void beginOpening() {
        opening = std::make_unique<Background>([this, path = Files::current().path(file)] {
            std::string bytes;
            if (WholeFile::read(path, bytes))
                good = archive.open(std::move(bytes), damage);
        });
    }
    void beginDownload() { download = Downloads::current().get({.address = address, .file = file, .budget = Budget::BUNDLE}); }
    void finish(const std::string& fault) {
        finished = true;
        error = fault;
    }
    // Takes the next step, if the one before is done.
    void advance() {
        if (finished || (opening ? !opening->done() : !download.done()))
            return;
        if (!opening)
            return download.error().empty() ? beginOpening() : finish(download.error());
        opening.reset();
        if (!damage.empty()) {
            logError("{} is damaged: {}", file, damage);
            Files::current().remove(file);
            damage.clear();
        }
        if (good || !std::exchange(cached, false))
            finish("");
        else
            beginDownload();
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

bool ArchiveLoad::done() const {
    if (state)
        state->advance();
    return !state || state->finished;
}
float ArchiveLoad::progress() const { return done() ? 1 : state->opening ? float(!state->cached) : state->download.progress(); }
const std::string& ArchiveLoad::error() const { return state ? state->error : NOTHING; }
const Archive* ArchiveLoad::archive() const {
    if (state && state->opening)
        state->opening->wait();
    return done() && state && state->good ? &state->archive : nullptr;
}
void ArchiveLoad::cancel() {
    if (done())
        return;
    state->opening.reset();
    state->good = false;
    state->download.cancel();
    state->finish("cancelled");
}
void ArchiveLoad::unload() {
    if (!state)
        return;
    cancel();
    state->finish("");
    state->good = false;
    state->archive = Archive();
}

static constexpr const char* FOLDER = "cache/archives";
static std::string nameOf(const std::string& address) { return sha256(address).substr(0, 32) + "-"; }
static std::string fileOf(const std::string& address, int version) { return textOf("{}/{}{}", FOLDER, nameOf(address), version); }

bool ArchiveCache::has(const std::string& address, int version) const { return Files::current().exists(fileOf(address, version)); }

ArchiveLoad ArchiveCache::load(const std::string& address, int version) {
    ArchiveLoad load;
    ArchiveLoad::State& state = *(load.state = new ArchiveLoad::State);
    state.holders = 1;
    state.address = address;
    state.file = fileOf(address, version);
    state.cached = has(address, version);
    if (state.cached) {
        state.beginOpening();
        return load;
    }
    Files& files = Files::current();
    for (const std::string& old : files.list(FOLDER))  // other versions are no longer needed
        if (old.starts_with(nameOf(address)))
            files.remove(textOf("{}/{}", FOLDER, old));
    state.beginDownload();
    return load;
}
void ArchiveCache::clear() { Files::current().remove(FOLDER); }
