#include "game/modules/NimPageSkinManager.h"
#include "engine/base/Logging.h"
#include "game/modules/NimDynamicAtlas.h"
#include "game/modules/NimModuleDownRef.h"
#include "game/modules/NimModuleManager.h"
#include <stdexcept>

static NimModuleDownRef::Request requestOf(const std::string& url) { return {url, "Skin_" + url + "_Ver"}; }

int NimPageSkinManager::GetCachingVer(const std::string& url) { return NimModuleDownRef::versionOf(requestOf(url)); }
void NimPageSkinManager::SetCachingVer(const std::string& url, int verCode) { NimModuleDownRef::setVersion(requestOf(url), verCode); }

void NimPageSkinManager::Download(const std::string& url) {
    NimModuleDownRef::start(NimModuleManager::Instance().node(), "Skin_Download_" + url, requestOf(url), [this](const ArchiveLoad& load) {
        if (load.archive())
            NimDynamicAtlas::addAll(*load.archive());
        mBundle = load;
        decoded.clear();
        CanUseDownloadSkin = true;
    });
}

const Picture* NimPageSkinManager::GetTexture(const std::string& textureName) {
    const Archive* bundle = mBundle.archive();
    const std::string file = textureName + ".png";
    if (!bundle || !bundle->has(file))
        return nullptr;
    const auto [known, isNew] = decoded.emplace(textureName, nullptr);
    try {
        if (isNew)
            known->second = &NimModuleManager::Instance().pictures.decode(bundle->file(file));
    } catch (const std::runtime_error&) {
        logWarning("the skin's picture {} is damaged", textureName);
    }
    return known->second;
}
