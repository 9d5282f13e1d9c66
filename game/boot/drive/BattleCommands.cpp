#include "game/boot/drive/BattleCommands.h"
#include "engine/app/Driver.h"
#include "engine/data/Json.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Node.h"
#include "game/battle/BattlePlayer.h"
#include "game/battle/PVEBoss.h"
#include "game/battle/arena/ArenaDuel.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/drive/RunCommands.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/facade/DataController.h"
#include "game/loading/LoadingInGame.h"
#include "game/pets/rules/PetManager.h"
#include "game/ui/UIManager.h"

using Given = const Driver::Arguments&;

static constexpr double LONGEST_LOAD = 20;  // seconds

static Json enter(Driver& driver, Given given, LoadingInGame::Flag scene) {
    leaveMenus(driver);
    PetManager::ActivatePet(PetId(int(given.number(1, -1))));
    GameDataManager::setVal(G_DataType::参赛NPC, int(given.number(2, -1)));
    BattleSetup::setHelpHeroPetId(int(given.number(3, -1)));
    DataController::instance->CurSelectGameMode = scene == LoadingInGame::Start_PVE ? GameMode::FightPVE : GameMode::FightPVP;
    setOut(HeroId(int(given.number(0, 100))));
    LoadingInGame::Show(scene);
    driver.hurry([] { return !UIManager::instance->GetPanel(LoadingInGame::Name); }, LONGEST_LOAD);
    return Driver::ok(BattlePVEManager::self || ArenaDuel::self);
}

static Json fight(Given) {
    Json answer = Json::object().with("wonToday", PVEFigterManager::FigherCount());
    if (const Ref<ArenaDuel> duel = ArenaDuel::self)
        return answer.with("hero", duel->ownBlood()).with("rival", duel->rivalBlood()).with("ended", duel->isOver());
    const Ref<BattlePVEManager> battle = BattlePVEManager::self;
    if (!battle)
        return answer;
    Json heroes = Json::list(), events = Json::list();
    for (const Ref<BattlePlayer>& hero : battle->battlePlayer)
        heroes.add(hero->curHp);
    for (const std::string& event : battle->events())
        events.add(event);
    return answer.with("boss", PVEBoss::instance->curHp)
        .with("clip", PVEBoss::instance->node().componentBelow<ClipPlayer>()->current()->name)
        .with("heroes", heroes)
        .with("events", events)
        .with("value", battle->GetTotalFight())
        .with("started", battle->isGameStart)
        .with("ended", battle->isGameEnd)
        .with("won", battle->isWin());
}

void addBattleCommands(Driver& driver) {
    driver.add("battle [HERO] [PET] [HELPER] [PET]", "loads a battle with that team; -1 leaves a place empty",
               [&driver](Given given) { return enter(driver, given, LoadingInGame::Start_PVE); });
    driver.add("duel [HERO] [PET]", "loads the arena, where a duel plays by itself",
               [&driver](Given given) { return enter(driver, given, LoadingInGame::Start_PVP); });
    driver.add("fight", "the state of the battle or the duel", fight);
}
