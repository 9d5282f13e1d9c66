#pragma once
#include "engine/draw/Image.h"
#include "engine/scene/Component.h"
#include <string>
#include <vector>

// Lets the platform dress the holiday boss's screens with texts and pictures of its own. It lives in the boot scene,
// on the node "DownloadImageManager", to which the platform sends ParseJsonData whenever it likes.
class DownloadImageManager : public Component {
public:
    static inline Ref<DownloadImageManager> instance;

    // {"data": {"title", "reward", "icon", "images": "a,b,c,d"}}. It replaces the last message; a damaged one changes nothing.
    void ParseJsonData(const std::string& text);

    std::string GetSpringBossTitle() const;
    std::string GetSpringBossDescr() const;
    // Null while the picture has not come. The slots get theirs only once four are there.
    const Image* GetSpringBossSingleTexture() const;  // the icon of the map's button
    const Image* GetSpringBossTexture(int slot) const;

    void StartDownloadBossActImage();  // forgets the pictures and their addresses, and keeps the texts
    void StopDownloadBossActImage() { endRoutines(); }

    void created() override { instance = this; }
    static void describe(Description<DownloadImageManager>& d);

private:
    Routine download();

    std::string strTextTitle, strTextDescr;
    std::vector<std::string> vecRewardIconPath;
    std::vector<Image> vecSpringBossTexture;  // in the order of the addresses
    bool hasSpringSingleTextureInfo = false;  // the first is the icon
};
