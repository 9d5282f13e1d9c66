#pragma once
#include "game/core/PathConfig.h"
#include <vector>
template <class T> class Description;

// One file that the configuration server can replace.
struct UpdateItem {
    std::string fileName = "fileName";
    int id = 0;  // groups refer to it by this number
    std::string url = "url";
    int version = 1;      // on the server. Any other version is fetched, even an older one
    int localVer = 0;     // installed on this device
    int downloadVer = 0;  // downloaded, and waiting in the temporary folder
    ConfigType type = ConfigType::XML;
    static void describe(Description<UpdateItem>& d);
};
// Files that fit only together, so they are installed at once.
struct UpdeteGroup {
    int groupId = 0;
    std::vector<int> groupIds;
    static void describe(Description<UpdeteGroup>& d);
};
// The list of all files of one version, as the server has it and as this device keeps it.
struct UpdateInfo {
    std::string url;
    int version = 0;
    std::vector<UpdateItem> items;
    std::vector<UpdeteGroup> groups;
    static void describe(Description<UpdateInfo>& d);

    void merge(const UpdateInfo& fresh);  // takes its groups and versions, and adds its new entries
    void dropUnsafe();                    // removes and logs entries that could name anything but a file in the folder of their type
};
