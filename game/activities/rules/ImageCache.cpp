#include "game/activities/rules/ImageCache.h"
#include "engine/base/Background.h"
#include "engine/base/Logging.h"
#include "engine/data/Downloads.h"
#include "engine/data/Files.h"
#include "engine/draw/Image.h"
#include <algorithm>

static constexpr std::string_view PACKAGED = "art:";
static constexpr float FIRST_PAUSE = 1, LONGEST_PAUSE = 30;  // seconds

// A JPEG becomes a PNG, which is what the cache holds.
static Routine decode(std::string* bytes, Image* into) {
    Image image;
    {
        Background work([&] {
            image = Image::fromPng(bytes->data(), bytes->size());
            if (!image.empty())
                return;
            image = Image::fromJpeg(bytes->data(), bytes->size());
            const std::vector<std::uint8_t> png = image.toPng();
            bytes->assign(png.begin(), png.end());
        });
        AWAIT(until([&] { return work.done(); }));
    }
    *into = std::move(image);
}

std::string ImageCache::GetFileNameFromUrl(const std::string& url) { return url.substr(url.rfind('/') + 1); }

static Routine downloadPng(std::string url, std::string* png, Image* into, std::string* error) {
    struct Request {
        Download download;
        ~Request() { download.cancel(); }
    } request;
    *into = Image();
    error->clear();
    if (url.starts_with(PACKAGED)) {
        *png = Files::current().text("art/" + url.substr(PACKAGED.size()) + ".png");
        *into = Image::fromPng(png->data(), png->size());
    } else {
        request.download = Downloads::current().get(DownloadRequest{.address = url, .budget = Budget::PICTURE});
        AWAIT(until([&] { return request.download.done(); }));
        *error = request.download.error();
        *png = request.download.bytes();
        if (error->empty())
            AWAIT(decode(png, into));
    }
    if (into->empty() && error->empty())
        *error = "it is not a picture";
}
Routine ImageCache::download(std::string url, Image* into, std::string* error) {
    std::string png;
    AWAIT(downloadPng(url, &png, into, error));
}

Routine ImageCache::fetch(std::string url, Image* into) {
    const std::string name = GetFileNameFromUrl(url), file = FOLDER + name;
    const bool cacheable = !name.empty() && name != "." && name != ".." && !url.starts_with(PACKAGED);
    std::string png = cacheable ? Files::current().text(file) : "", error;
    *into = Image();
    if (!png.empty())
        AWAIT(decode(&png, into));
    if (!into->empty())
        co_return;
    for (float pause = FIRST_PAUSE;; pause = std::min(2 * pause, LONGEST_PAUSE)) {
        AWAIT(downloadPng(url, &png, into, &error));
        if (error.empty())
            break;
        logInfo("the picture {} could not be fetched: {}", name.substr(0, name.find('?')), error);
        AWAIT(seconds(pause));
    }
    if (cacheable)
        Files::current().write(file, png);
}
