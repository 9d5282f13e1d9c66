#pragma once
#include "engine/scene/Component.h"

// Opens the settings. It belongs above the button that does so.
class SettingMainUI : public Component {
public:
    void OnClickSetting();
    static void describe(Description<SettingMainUI>& d);
};
