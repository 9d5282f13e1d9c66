#pragma once
#include "engine/scene/Node.h"
#include "game/core/Callback.h"

// An item as a module sees it.
struct NimPlayerItemInfo {
    int itemId = 0;
    std::string name, spriteName, description, tag;
    int Count = 0, Level = 0;
};

// What a module may ask of the game. This default grants nothing, and the game installs no other.
class NimModuleInf {
public:
    virtual ~NimModuleInf() = default;
    virtual void ShowPanel(const std::string& /*name*/) {}
    virtual void HidePanel(const std::string& /*name*/, bool /*isDestroy*/) {}
    virtual NimPlayerItemInfo GetPlayerItemInfo(int /*itemId*/) { return {}; }
    virtual void ShowAlertTip(const std::string& /*tip*/) {}
    virtual bool ChangePlayerItemCount(int /*itemId*/, int /*changeCount*/) { return false; }
    virtual void RegisterItemCountChangedEvent(const Callback<int>&) {}
    virtual void UnRegisterItemCountChangedEvent(const Callback<int>&) {}
    virtual Ref<Node> GetUIRoot() { return nullptr; }
    virtual std::string GetItemAtlas() { return ""; }
};
