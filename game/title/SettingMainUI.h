#pragma once
#include "engine/scene/Component.h"

// Stands above a button that opens the settings.
class SettingMainUI : public Component {
public:
    void OnClickSetting();
    static void describe(Description<SettingMainUI>& d);
};
