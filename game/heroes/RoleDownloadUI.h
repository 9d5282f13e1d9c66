#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

// Downloads the model of a hero who is not on this device.
class RoleDownloadUI : public GameScreen<RoleDownloadUI> {
public:
    static constexpr const char* Name = "RoleDownloadUI";
    static void Show(HeroId hero, int depth = -1);  // below 0: above the top panel
    static void describe(Description<RoleDownloadUI>& d);
};
