#include "game/older/run_end/UIGameAccount.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/ranks/RankUI.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/run_end/RunFigures.h"
#include "game/older/run_end/UIBox.h"
#include "game/ui/Depth.h"
#include <utility>

static constexpr int DEPTH = 100;
static constexpr std::size_t MOST_ROWS = 4;
static constexpr float ROW_HEIGHT = 45;

void UIGameAccount::Show() {
    Older::ui().setState(GS_GAME_OVER_ACCOUNT);
    open(DEPTH);
}

// It is shown again after a detour to an upgrade panel, but a run is paid only once.
void UIGameAccount::enabled() {
    RunPanel::enabled();
    OlderMenus& menus = OlderMenus::get();
    const bool grows = Older::heroLevel() < Older::TOP_LEVEL;
    levelup->setPicture(grows ? UIconfig::UntoTop : UIconfig::toTop);
    level->setPicture(grows ? UIconfig::menulevelmoreIcon[Older::heroLevel()] : "");
    update->setEnabled(grows);
    if (OlderMenus::payRun(RunFigures::bonusCoins()))
        box->StartOpenBox();
    if (std::exchange(menus.refreshMissionShow, false))
        listMissions();
}
void UIGameAccount::listMissions() {
    for (Node& row : Gamemissions->children())
        row.destroy();
    const std::vector<UIGameMisson_State>& all = Older::tables().gameMissionsList;
    const std::size_t first = all.size() - min(all.size(), MOST_ROWS);
    for (std::size_t i = first; i < all.size(); ++i) {
        Node& row = *Templates::current().copy("screens/older/parts/mission_row", *Gamemissions, false);
        row.name = textOf("LASTMISSION{}", i - first);
        row.setLocalPosition({0, -ROW_HEIGHT * float(i - first), 0});
        row.below("stateicon")->component<Sprite>()->setPicture(all[i].isComplete ? "huizhang" : "dieover_lose");
        row.componentBelow<Label>()->setText(textOf("{}{}", all[i].mission.mission_desc, all[i].mission.mission_value));
    }
    missionShow();
}
void UIGameAccount::missionShow() {
    for (const Node& row : Gamemissions->children())
        if (row.active())
            return;
    ShineflashOver();
}
void UIGameAccount::ShineflashOver() {
    for (Node& row : Gamemissions->children())
        if (!row.active())
            return row.setActive(true);
}

void UIGameAccount::onBackMenu() {
    if (!leave(RIGHT, [] {
            Older::ui().setState(GS_GAME_OVER_ACCOUNT);
            OlderMenus::leaveRun();
        }))
        return;
    box->TimeToOpenBox();
    RunFigures::saveBests();
}
void UIGameAccount::onClickToUpdate() {
    ResetBoxOpening();
    openHeroUpgrade();
}
// A gift that is still growing would otherwise go on growing when the panel is shown again.
void UIGameAccount::ResetBoxOpening() {
    for (const Ref<Node>& gift : box->getOpen_BoxObj())
        gift->component<ScaleTween>()->stop();
}
void UIGameAccount::onRank() {
    RunFigures::saveBests();
    RankUI::open(Depth::onTop());
}

void UIGameAccount::describe(Description<UIGameAccount>& d) {
    CHILDREN(d, update, levelup, level, Gamemissions, box);
    MESSAGES(d, onBackMenu, onRank, onAgain, onClickToUpdate, ShineflashOver);
}
