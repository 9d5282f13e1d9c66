/*
 * Leads back from the page before a duel: closing it opens the arena's front page, which had
 * hidden itself.
 */
#include "game/battle_screens/arena/ArenaFightPreparePanel.h"
#include "engine/scene/Description.h"
#include "game/battle_screens/arena/PvpMainPanel.h"

void ArenaFightPreparePanel::OnClose() {
    close();
    PvpMainPanel::Show();
}

void ArenaFightPreparePanel::describe(Description<ArenaFightPreparePanel>& d) { d.plain(); }
