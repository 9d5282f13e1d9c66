/*
 * Answers the buttons of the arena's front page. The shop opens over it, while the way to a duel
 * hides it first. The ranking and a challenge end in a tip.
 */
#include "game/battle_screens/arena/PvpMainPanel.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "game/battle_screens/arena/ArenaFightPreparePanel.h"
#include "game/core/GameDataManager.h"
#include "game/core/Tips.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/GameRunUI.h"
#include "game/shop/ShopUI.h"
#include "game/title/SelectModePanel.h"

void PvpMainPanel::OnClickShop() { ShopUI::Show({}, Depth::Shop); }
void PvpMainPanel::OnClickRank() { Tips::show("进入排行榜界面"); }
void PvpMainPanel::OnClickFight(Button& rival) { Tips::show("挑战" + rival.node().name); }

void PvpMainPanel::OnClickBatchUp() {
    hide();
    ArenaFightPreparePanel::Show();
}

void PvpMainPanel::OnClose() {
    hide();
    // From the menus the hero screen is opened directly. With another status a run's display may
    // be up, so that is hidden before the loading screen leads to the menus.
    if (GameDataManager::status() == GameStatus::Menu)
        return RolePropertyPanel::Show(SELECT_INDEX::NORMAL, SelectModePanel::Name, {}, true, false);
    GameRunUI::Hide(true);
    LoadingInGame::Show(LoadingInGame::Menu);
}

void PvpMainPanel::describe(Description<PvpMainPanel>& d) { MESSAGES(d, OnClickShop, OnClickRank, OnClickBatchUp, OnClickFight); }
