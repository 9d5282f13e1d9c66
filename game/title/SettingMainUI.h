#pragma once
#include "engine/scene/Component.h"

// Opens the settings for a button below it.
class SettingMainUI : public Component {
public:
    void OnClickSetting();
    static void describe(Description<SettingMainUI>& d);
};
