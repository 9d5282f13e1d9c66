#pragma once
#include "engine/scene/Routine.h"
#include <string>

struct Image;

// Pictures from the web, for routines to await. An address that begins with "art:" names a packaged picture, which
// is how the local service supplies its own. A download ends with the routine that awaits it.
//
//     Image picture;
//     AWAIT(ImageCache::fetch(url, &picture));
struct ImageCache {
    static constexpr const char* FOLDER = "files/ImageCache/";

    // From the cache, else downloaded and cached. It tries until it succeeds, with pauses that grow from 1 to 30 seconds.
    static Routine fetch(std::string url, Image* into);
    // One attempt without the cache. After a failure `into` is empty and `error` says why.
    static Routine download(std::string url, Image* into, std::string* error);
    static std::string GetFileNameFromUrl(const std::string& url);
};
