#include "game/older/run_end/UIGamePause.h"
#include "engine/scene/Description.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/heroes/UIGameRunUpdateItem.h"
#include "game/older/heroes/UIGameRunUpdateRole.h"
#include "game/older/heroes/UIGameRunUpdateSkill.h"
#include "game/older/run/UIGameRun.h"

static constexpr int DEPTH = 1000;

void UIGamePause::Show() {
    Older::ui().setState(GS_GAME_PAUSE);
    open(DEPTH);
}
void UIGamePause::onContinueGame() { leave(RIGHT, UIGameRun::resume); }
void UIGamePause::onBackMenu() { leave(RIGHT, OlderMenus::leaveRun); }
void UIGamePause::onClickToUpdate() {
    if (!leave(LEFT))
        return;
    switch (Older::ui().getPauseUpdateGoto(Older::heroLevel())) {
    case UIconfig::GOTO_SKILLPANEL: return UIGameRunUpdateSkill::open(UPGRADE_DEPTH)->showSlot(1);
    case UIconfig::GOTO_ROLEPANEL: return void(UIGameRunUpdateRole::open(UPGRADE_DEPTH));
    default: return UIGameRunUpdateItem::open(UPGRADE_DEPTH)->showItem(0);
    }
}

void UIGamePause::describe(Description<UIGamePause>& d) { MESSAGES(d, onContinueGame, onBackMenu, onClickToUpdate); }
