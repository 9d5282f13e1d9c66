#pragma once
#include "engine/scene/Component.h"
class Archive;
class Sprite;
enum class SavedForm;

// An atlas that is downloaded after the start, in a bundle of its own. Sprites that ask for one of its pictures earlier
// get it when it has arrived. Entries are registered by name and are never removed.
class DynamicAtlas : public Component {
public:
    static Ref<DynamicAtlas> Create(const std::string& url, const std::string& atlasName);  // also starts its download
    static Ref<DynamicAtlas> Add(const std::string& atlasName, const std::string& atlas);   // registers the engine's atlas `atlas`
    static Ref<DynamicAtlas> Get(const std::string& atlasName);

    void Init(const std::string& url, const std::string& atlasName);
    void Download();
    virtual bool IsReady() const { return !atlas.empty(); }
    void SetSprite(const Ref<Sprite>& spLogo, const std::string& spriteName, bool perfect);  // perfect: resizes the sprite to the picture
    int GetCachingVer() const;
    void SetCachingVer(const std::string& atlasName, int verCode) const;
    static void describe(Description<DynamicAtlas>& d);

protected:
    template <class Entry> static Ref<Entry> make(const std::string& nodeName, const std::string& atlasName) {
        const Ref<Entry> entry = newNode(nodeName).template add<Entry>();
        entry->atlasName = atlasName;
        return entry;
    }
    virtual bool show(Sprite& sprite, const std::string& spriteName) const;  // false if the sprite stays as it was
    virtual void arrived() {}
    virtual SavedForm formOfVersion() const;
    std::string url, atlasName;
    std::string atlas;  // the downloaded one, by its name in the engine

private:
    struct DynamicAtalsCachingItem {
        Ref<Sprite> spLogo;
        std::string spriteName;
        bool isPerfect;
    };
    static Node& newNode(const std::string& name);
    void open(const Archive& bundle);
    std::vector<DynamicAtalsCachingItem> caching;
    bool isDowning = false;
};
