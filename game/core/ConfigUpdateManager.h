#pragma once
#include "game/core/PathConfig.h"
#include "engine/scene/Component.h"
#include <vector>

// Keeps tables and pictures current without a new release: fetches the list of a version that the
// server named, downloads what is newer, puts files that belong together in place at once and has the
// tables read again. What fails is tried again at the next start.
//
// A component of the boot scene. The server's address is the setting "config_server"; empty: no updates.
class ConfigUpdateManager : public Component {
public:
    static Ref<ConfigUpdateManager> instance;
    void Initialize();                             // the server named a version; it stands in the cell CONFIG_VERSION
    void created() override { instance = this; }
    static void describe(Description<ConfigUpdateManager>& d);
};
