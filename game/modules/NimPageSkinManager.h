#pragma once
#include "engine/data/ArchiveCache.h"
#include <map>
class Picture;

// Downloads the bundle that gives the menus another look, and registers its atlases and textures.
class NimPageSkinManager {
public:
    bool CanUseDownloadSkin = false;  // the download has ended, also if it failed; a damaged bundle doesn't count

    void Initialize(const std::string& url) { Download(url); }
    void Download(const std::string& url);
    const Picture* GetTexture(const std::string& textureName);  // null if the skin has none of that name
    static int GetCachingVer(const std::string& url);
    static void SetCachingVer(const std::string& url, int verCode);

private:
    void open(const Archive& bundle);
    std::map<std::string, const Picture*> textures;  // null: damaged
};
