#include "game/older/OlderMenus.h"
#include "engine/app/Scenes.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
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
#include "game/older/heroes/UIGameRunUpdateItem.h"
#include "game/older/heroes/UIGameRunUpdateRole.h"
#include "game/older/heroes/UIGameRunUpdateSkill.h"
#include "game/older/heroes/UIItemDescription.h"
#include "game/older/heroes/UISkillItemDescription.h"
#include "game/older/heroes/UISkillUpdateProperty.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/heroes/UIUpdateRoleProperty.h"
#include "game/older/menu/ActivityPurse.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run/UIGameTools.h"
#include "game/older/run/UIgameEffect.h"
#include "game/older/run_end/RunFigures.h"
#include "game/older/run_end/UIBox.h"
#include "game/older/run_end/UIGameAccount.h"
#include "game/older/run_end/UIGameDieOver.h"
#include "game/older/shops/UIGameRunToolsShop.h"
#include "game/sounds/MusicManager.h"
#include <utility>

static constexpr int ALL_CHESTS = 100;
static constexpr int SUGGEST_ABOVE = 50;  // of 0 to 99: then a hero whom the player lacks is shown

OlderMenus& OlderMenus::get() {
    UIReadData::get();
    return *instance;
}

void OlderMenus::created() {
    instance = this;
    GameEventDispatcher::addListener(this, &OlderMenus::onGrant);
    bringHome();
}
// A hero who was bought in the present menus, or won in the activity centre, needn't be bought again.
void OlderMenus::bringHome() {
    ActivityPurse::takeBack();
    for (int hero = 1; hero < UIconfig::RoleMax; ++hero)
        if (ItemManager::instance->owns(ItemID::Role1 + hero))
            Older::ui().saveHeroUnlock(hero);
}

template <class... Screens> static void redraw() { ((Screens::isOpen() ? Screens::instance->FlushAll() : void()), ...); }

void OlderMenus::onGrant(ProgressGrantEvent& event) {
    switch (event.grant) {
    case ProgressGrantEvent::Tools: return redraw<UIGameRunToolsShop, UIGameRun>();
    case ProgressGrantEvent::HeroLevel:
        UIGameDieOver::RefreshItemState();
        return redraw<UIUpdateRoleProperty, UIUpdateHero, UIGameRun, UIGameRunUpdateRole>();
    case ProgressGrantEvent::SkillLevel: return redraw<UISkillUpdateProperty, UIUpdateHero, UIGameRunUpdateSkill>();
    case ProgressGrantEvent::SkillDraw:
        if (UISkillItemDescription::isOpen())
            UISkillItemDescription::instance->PaymentFlush();
        return;
    case ProgressGrantEvent::Equipment:
        if (UIItemDescription::isOpen())
            UIItemDescription::instance->TimeToGetAllReward();
        else if (UIGameRunUpdateItem::isOpen())
            UIGameRunUpdateItem::instance->TimeToGetAllReward();
        return redraw<UIItemDescription, UIGameRunUpdateItem, UIUpdateHero, UIGameRun>();
    }
}

void OlderMenus::beginRun() {
    OlderMenus& menus = get();
    menus.DieContinueTime = 0;
    menus.coinsGranted = menus.missionComplate = false;
    Older::ui().setBaoxiangNum(-ALL_CHESTS);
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

bool OlderMenus::payRun(int bonus) {
    if (std::exchange(get().coinsGranted, true))
        return false;
    Older::ui().addHeroCoins(Older::ui().GetShowCoin() + bonus);
    return true;
}
// The settlement can only follow on a death, so a hero who lies there has earned its bonus and its gifts.
void OlderMenus::bankRun() {
    if (!UIGameRun::isOpen())
        return;
    const bool over = Older::ui().isGameOver();
    if (!payRun(over ? RunFigures::bonusCoins() : 0))
        return;
    if (over)
        UIBox::grantGifts();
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
            if (Older::ui().getHeroLevel(hero) < 1) {
                Older::select(hero);
                break;
            }
    NimUIInterface::gameInterface->BacktoMenu();
    GameDataManager::setStatus(GameStatus::Menu);
    Older::ui().GotoMenuScene({});
}

void OlderMenus::describe(Description<OlderMenus>& d) { d.plain(); }
