#pragma once
#include "game/ui/Listeners.h"

// Hands the server's package of parameters, which arrives at the node "SDKLinkUI", to the module kit.
class NimModulePackageListDataListener : public Component {
public:
    Listeners<> mEvent;  // raised after each package
    void onGotPackageListData(const std::string& data);
    static void describe(Description<NimModulePackageListDataListener>& d);
};
