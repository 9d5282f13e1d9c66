#include "game/battle_screens/arena/ArenaRankPanel.h"
#include "engine/scene/Description.h"
#include "game/battle_screens/arena/PvpMainPanel.h"

void ArenaRankPanel::OnClose() {
    close();
    PvpMainPanel::Show();
}

void ArenaRankPanel::describe(Description<ArenaRankPanel>& d) { d.plain(); }
