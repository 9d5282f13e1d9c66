#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"

// A button for one distribution channel, from the table "ChannelButtonConfigList".
struct ActivityButtonConfig {
    int id = 0;
    std::string ChannelType;     // the channel's word, or "ALL"
    std::string ButtonType;      // "Login"; anything else opens a page of the services
    std::string iconName;        // below Texture/ChannelIcon/
    std::string Params_OpenURL;  // the page's key
    std::string ControlString;   // the server parameter that switches the page on
    std::string Desc;            // for the table's authors

    bool NeedShow() const;
    void act() const;
    static void describe(Description<ActivityButtonConfig>& d);
};

// Knows which buttons this edition's channel has. It lives in the boot scene.
class ActivityButtonsManager : public Component {
public:
    static inline Ref<ActivityButtonsManager> instance;

    ActivityButtonsManager();
    std::vector<ActivityButtonConfig> rowsOfChannel() const;  // in the order of their ids
    static std::string channelWord();                         // empty for an edition without one
    static std::string channelIcon();                         // of a button with several entries; empty: there is none
    static bool isLoggedIn();                                 // into the channel, since the start
    static void noteLogin(bool isIn);
    void CreateChannelButtonXml() const;  // for authors: writes a sample of the table into the persistent folder

    void created() override { instance = this; }
    static void describe(Description<ActivityButtonsManager>& d);

private:
    Table<ActivityButtonConfig> ActivityButtonConfigList;
};
