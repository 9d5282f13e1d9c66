#include "game/older/OlderMenus.h"
#include "engine/app/Scenes.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemID.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/facade/DataController.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/UIReadData.h"
#include "game/loading/LoadingInGame.h"
#include "game/older/Older.h"
#include "game/older/menu/ActivityPurse.h"
#include "game/older/menu/UILoadGameSceneUI.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run/UIGameTools.h"
#include "game/older/run/UIgameEffect.h"
#include "game/older/run_end/RunFigures.h"
#include "game/older/run_end/UIBox.h"
#include "game/older/run_end/UIGameAccount.h"
#include "game/sounds/MusicManager.h"
#include <utility>

static constexpr int ALL_CHESTS = 100;
static constexpr int SUGGEST_ABOVE = 50;  // of 0 to 99: then a hero whom the player lacks is shown

OlderMenus& OlderMenus::get() {
    if (!instance)
        Templates::current().copy("world/older", Scenes::current().kept());
    return *instance;
}

void OlderMenus::created() {
    instance = this;
    progress.readBonuses();
    bringHome();
}
// A hero who was bought in the present menus, or won in the activity centre, needn't be bought again.
void OlderMenus::bringHome() {
    ActivityPurse::takeBack();
    for (int hero = 1; hero < UIconfig::RoleMax; ++hero)
        if (ItemManager::instance->owns(ItemID::Role1 + hero))
            Older::own().saveHeroUnlock(hero);
}

void OlderMenus::beginRun() {
    OlderMenus& menus = get();
    menus.DieContinueTime = 0;
    menus.coinsGranted = menus.missionComplate = false;
    Older::own().setBaoxiangNum(-ALL_CHESTS);
    Older::ui().setState(GS_GAME_RUN);
    Older::pause(false);
    Older::menuMusic(false);
    UIGameRun::close();  // each run gets fresh panels
    UIGameAccount::close();
    Older::tables().gameMissionsList.clear();
    if (MusicManager::self)
        MusicManager::self->PlayGame();

    DataController::instance->CurSelectGameMode = GameMode::Classic;
    RunChoice{RunChoice::Endless}.begin();
    DataController::instance->InitUserData(HeroId(Older::heroItem()));
    LoadingInGame::Show(LoadingInGame::Start_Game);
}

// The player goes home from the pause panel, or closes the program.
void OlderMenus::bankRun() {
    if (!UIGameRun::isOpen() || std::exchange(get().coinsGranted, true))
        return;
    UIBox::SaveRewards(UIBox::COINS, Older::ui().GetShowCoin() + RunFigures::bonusCoins());
    RunFigures::saveBests();
}
void OlderMenus::leaveRun() {
    bankRun();
    if (UIGameRun::instance) {
        UIGameTools::self->TweenAlphaOver();
        UIgameEffect::instance->resetDictionary();
        UIGameRun::instance->ResetDatas();
        UIGameRun::hide();
    }
    if (Random::current().range(0, 100) > SUGGEST_ABOVE)
        for (int hero = 0; hero < UIconfig::RoleMax; ++hero)
            if (Older::own().getHeroLevel(hero) < 1) {
                Older::select(hero);
                break;
            }
    NimUIInterface::gameInterface->BacktoMenu();
    GameDataManager::setStatus(GameStatus::Menu);
    UILoadGameSceneUI::open();
    Older::ui().setState(GS_GAME_LOAD);
    Scenes::current().load("world/menu");
}

void OlderMenus::describe(Description<OlderMenus>& d) { d.plain(); }
