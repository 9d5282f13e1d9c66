#pragma once
#include "engine/base/Current.h"
#include "engine/data/Archive.h"

// A shared handle to an archive that is loading from the cache or the web. It is read and checked on another thread. The last
// copy frees its memory.
class ArchiveLoad {
public:
    ArchiveLoad() = default;
    ArchiveLoad(const ArchiveLoad& other);
    ArchiveLoad& operator=(const ArchiveLoad& other);
    ~ArchiveLoad();
    bool done() const;
    float progress() const;  // 0 … 1
    const std::string& error() const;
    // Null on an error, while it is downloading and after unload(). One that is being read from the cache is waited for.
    const Archive* archive() const;
    void cancel();  // ends the download; it is then done, with an error
    void unload();  // frees the archive's memory; what was made from it remains
    struct State;

private:
    friend class ArchiveCache;
    State* state = nullptr;
};

// Archives by address and version. A version that is in the cache isn't downloaded again, and an older one is never given
// in its place.
class ArchiveCache : public Current<ArchiveCache> {
public:
    bool has(const std::string& address, int version) const;
    ArchiveLoad load(const std::string& address, int version);
    void clear();
};
