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
        textures.clear();
        if (load.archive())
            open(*load.archive());
        CanUseDownloadSkin |= load.archive() || !load.error().empty();
    });
}
void NimPageSkinManager::open(const Archive& bundle) {
    constexpr std::string_view ENDING = ".png";
    NimDynamicAtlas::addAll(bundle);
    for (const std::string& file : bundle.names())
        if (file.ends_with(ENDING) && !file.starts_with(BundleAtlases::FOLDER)) {
            const Picture*& texture = textures[file.substr(0, file.size() - ENDING.size())];
            try {
                texture = &NimModuleManager::Instance().pictures.picture(file);
            } catch (const std::runtime_error&) {
                logWarning("the skin's picture {} is damaged", file);
            }
        }
}

const Picture* NimPageSkinManager::GetTexture(const std::string& textureName) {
    const auto found = textures.find(textureName);
    return found == textures.end() ? nullptr : found->second;
}
