#include "game/modules/NimModuleDownRef.h"
#include "engine/base/Background.h"
#include "engine/base/Logging.h"
#include "engine/draw/Image.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/core/Counting.h"
#include "game/modules/NimModuleManager.h"
#include "game/sdk/TarnellSDK.h"
#include <stdexcept>

int NimModuleDownRef::versionOf(const Request& request) {
    return SavedValues::current().getInt(request.form, request.versionKey, request.firstVersion);
}
void NimModuleDownRef::setVersion(const Request& request, int version) { SavedValues::current().save(request.form, request.versionKey, version); }
bool NimModuleDownRef::isCached(const Request& request) {
    return ArchiveCache::present() && ArchiveCache::current().has(request.url, versionOf(request));
}

void NimModuleDownRef::start(Node& owner, const std::string& name, Request request, Opener open) {
    Node& node = *new Node(name);
    node.setParent(owner);
    NimModuleDownRef& self = *node.add<NimModuleDownRef>();
    self.run(self.download(std::move(request), std::move(open)));
}

Routine NimModuleDownRef::download(Request request, Opener open) {
    const int version = versionOf(request);
    const ArchiveLoad load = ArchiveCache::current().load(request.url, version);
    AWAIT(until([&] { return load.done(); }));
    BundleAtlases& pictures = NimModuleManager::Instance().pictures;
    if (const Archive* bundle = load.archive()) {
        BundleAtlases::Decoded images;
        {
            Background work([&] { images = BundleAtlases::decodeAll(*bundle); });
            AWAIT(until([&] { return work.done(); }));
        }
        pictures.images = std::move(images);
    }
    try {
        const bool arrived = load.archive() || load.error().empty();
        if (!arrived)
            logWarning("a bundle of the menus didn't arrive: {}", load.error());
        open(load);
        if (arrived && !load.archive())
            throw std::runtime_error("it is no archive");
    } catch (const std::runtime_error& error) {
        logWarning("a bundle of the menus is refused: {}", error.what());
        if (TarnellSDK::IsHaveInternet())
            setVersion(request, sumWithin(version, 1));
    }
    pictures.images.clear();
    node().destroy();
}

void NimModuleDownRef::describe(Description<NimModuleDownRef>& d) { d.plain(); }
