#pragma once
#include "engine/scene/Component.h"
#include "game/core/UpdateInfo.h"

// Updates tables and pictures without a new release: it fetches the list of the version that the server has announced,
// downloads the files that differ, moves those that belong together into place at once, and has the tables read again.
// What fails is tried again at the next start.
//
// It is a component of the boot scene. The server's address is the setting "config_server"; without one there are no
// updates.
class ConfigUpdateManager : public Component {
public:
    static Ref<ConfigUpdateManager> instance;
    void Initialize();  // call it when the server has announced a version, which is in the cell CONFIG_VERSION
    static constexpr const char* KEY_CONFIG_VERSION = "_c_v_k_";
    static int getCurVersion(const std::string& tag = KEY_CONFIG_VERSION);  // the version last compared; 0 before the first update
    static void ClearUpdate();                                              // deletes everything that was ever downloaded, but not the saved game
    static void CreateDefaultConfig();                                      // writes a sample list "updateConfigV" for the server's authors
    bool busy() const { return underWay > 0; }
    void created() override { instance = this; }
    static void describe(Description<ConfigUpdateManager>& d);

private:
    void Execute();
    Routine loadNewConfig();
    std::string takeList(std::string_view text);  // returns what is wrong with it
    Routine updateConfig(int item);
    void checkFiles();
    void compare();
    void compare(int item);
    bool store(const UpdateItem& item, const std::string& bytes);
    void CheckUpdateResult(int item);
    bool complete(const UpdeteGroup& group);
    void TryReloadConfig(const std::vector<int>& group);
    bool moveIntoPlace(UpdateItem& item);
    UpdateItem* itemOf(int id);
    void saveList();

    std::string root, defaultFileName;     // the address of the server's files; the list's name
    int newVer = 0;                        // the version that the server has announced
    int underWay = 0;                      // running downloads
    UpdateInfo mLastUpdateInfo, packaged;  // this device's list, and the one that came with the game
};
