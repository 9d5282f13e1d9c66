#pragma once
#include "engine/base/Current.h"
#include "engine/data/Archive.h"

// A shared handle to an archive that is loading from the cache or the web. The last copy frees its memory.
class ArchiveLoad {
public:
    ArchiveLoad() = default;
    ArchiveLoad(const ArchiveLoad& other);
    ArchiveLoad& operator=(const ArchiveLoad& other);
    ~ArchiveLoad();
    bool done() const;
    float progress() const;  // 0 … 1
    const std::string& error() const;
    const Archive* archive() const;  // null until it is done, on an error and after unload()
    void cancel();                   // ends the download; it is then done, with an error
    void unload();                   // frees the archive's memory; what was made from it remains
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
    ArchiveLoad load(const std::string& address, int version);  // done at once when it is in the cache
    void clear();
};
