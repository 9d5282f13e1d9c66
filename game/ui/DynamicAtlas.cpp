#include "game/ui/DynamicAtlas.h"
#include "engine/base/Logging.h"
#include "engine/data/Downloads.h"
#include "engine/draw/Image.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Atlases.h"

static constexpr long long MOST_BYTES = 8 << 20;

namespace {
struct Request {
    explicit Request(std::string url) : download(Downloads::current().get(DownloadRequest{.address = std::move(url), .mostBytes = MOST_BYTES})) {}
    ~Request() { download.cancel(); }
    bool failed() const { return !download.error().empty(); }
    Download download;
};
}  // namespace

Ref<DynamicAtlas> DynamicAtlas::Create(std::string url, std::string atlasName, Node& owner) {
    const Ref<DynamicAtlas> atlas = owner.add<DynamicAtlas>();
    atlas->run(atlas->load(std::move(url), std::move(atlasName)));
    return atlas;
}

Routine DynamicAtlas::load(std::string url, std::string atlasName) {
    const Request table(url + ".json"), page(url + ".png");
    AWAIT(until([&] { return table.download.done() && page.download.done(); }));
    ended = true;
    Image image = page.failed() ? Image() : Image::fromPng(page.download.bytes().data(), page.download.bytes().size());
    if (table.failed() || image.empty())
        logInfo("the atlas {} could not be fetched", atlasName);
    else
        Atlases::current().add(atlasName, table.download.bytes(), std::move(image));
}

void DynamicAtlas::describe(Description<DynamicAtlas>& d) { d.plain(); }
