#include "game/activities/rules/ImageCache.h"
#include "engine/base/Logging.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/draw/Image.h"
#include <algorithm>

static constexpr std::string_view PACKAGED = "art:";
static constexpr long long MOST_BYTES = 8 << 20;
static constexpr float FIRST_PAUSE = 1, LONGEST_PAUSE = 30;  // seconds

static Image read(const std::string& file) {
    const std::string bytes = Files::current().text(file);
    return Image::fromPng(bytes.data(), bytes.size());
}

std::string ImageCache::GetFileNameFromUrl(const std::string& url) { return url.substr(url.rfind('/') + 1); }

Routine ImageCache::download(std::string url, Image* into, std::string* error) {
    struct Request {
        Download download;
        ~Request() { download.cancel(); }
    } request;
    error->clear();
    if (url.starts_with(PACKAGED))
        *into = read("art/" + url.substr(PACKAGED.size()) + ".png");
    else {
        request.download = Downloads::current().get(DownloadRequest{.address = url, .mostBytes = MOST_BYTES});
        AWAIT(until([&] { return request.download.done(); }));
        *error = request.download.error();
        *into = error->empty() ? Image::fromPng(request.download.bytes().data(), request.download.bytes().size()) : Image();
    }
    if (into->empty() && error->empty())
        *error = "it is not a picture";
}

Routine ImageCache::fetch(std::string url, Image* into) {
    const std::string name = GetFileNameFromUrl(url), file = FOLDER + name;
    const bool cacheable = !name.empty() && name != "." && name != ".." && !url.starts_with(PACKAGED);
    *into = cacheable ? read(file) : Image();
    if (!into->empty())
        co_return;
    std::string error;
    for (float pause = FIRST_PAUSE;; pause = std::min(2 * pause, LONGEST_PAUSE)) {
        AWAIT(download(url, into, &error));
        if (error.empty())
            break;
        logInfo("the picture {} could not be fetched: {}", name.substr(0, name.find('?')), error);
        AWAIT(seconds(pause));
    }
    if (cacheable) {
        const std::vector<std::uint8_t> png = into->toPng();
        Files::current().write(file, {reinterpret_cast<const char*>(png.data()), png.size()});
    }
}
