#pragma once
#include "game/modules/DynamicAtlas.h"

// The module kit's form of a dynamic atlas: a downloaded atlas on top of a local one, which supplies the pictures that
// the download lacks. Every change raises NimModuleManager::AtlasChanged.
class NimDynamicAtlas : public DynamicAtlas {
public:
    static Ref<NimDynamicAtlas> Create(const std::string& url, const std::string& atlasName);
    static Ref<NimDynamicAtlas> Add(const std::string& atlasName, const std::string& atlas, bool isLocal);
    static Ref<NimDynamicAtlas> Get(std::string_view atlasName);
    static void addAll(const Archive& bundle);  // each under its own name, as a downloaded one

    bool IsReady() const override { return !mLocalAtlas.empty() || DynamicAtlas::IsReady(); }
    bool isLocalAtals() const { return isLocal; }  // whether the atlas registered last was local
    static void describe(Description<NimDynamicAtlas>& d);

private:
    bool show(Sprite& sprite, const std::string& spriteName) const override;
    void arrived() override;
    SavedForm formOfVersion() const override;
    std::string mLocalAtlas;
    bool isLocal = true;
};

struct NimModuleExtention {
    // Shows the picture from the entry that is registered under the name of the sprite's present atlas, if there is one.
    static void SetSprite(const Ref<Sprite>& sprite, const std::string& spriteName, bool prefect);
};
