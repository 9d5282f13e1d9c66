#include "game/boot/drive/RunCommands.h"
#include "engine/app/Driver.h"
#include "engine/app/Scenes.h"
#include "engine/base/Fault.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/world/Volume.h"
#include "game/basics/Pooled.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/drive/AutoPlay.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/enemies/EnemyBase.h"
#include "game/enemies/EnemyControl.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/loading/LoadingInGame.h"
#include "game/run/LevelManager.h"
#include "game/run/StartManager.h"
#include "game/run_screens/GameRunUI.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/fight/Swiped.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/ui/UIManager.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <cmath>

static constexpr float SEEN_SIZE = 10;  // a thing counts as seen when this much around it is
static constexpr int TEST_HEALTH = 3, MOST_PANELS = 20;
static constexpr double LONGEST_START = 20;  // seconds

static Json rounded(double value) { return std::round(value * 10) / 10; }
static Json listOf(std::initializer_list<double> values) {
    Json list = Json::list();
    for (const double value : values)
        list.add(rounded(value));
    return list;
}
static Json placeOf(Point at) { return listOf({at.x, at.y, at.z}); }
static int laneAt(Point place) {
    const float aside = Player::self ? Player::self->besideRoad(place) : 0;
    return int(clamp(std::round(aside / Scale::LANE), -1.0f, 1.0f)) + 1;
}

// What a finger can strike now: the canvas box of each touch volume (left, bottom, right, top), and its distance ahead.
static Json targets() {
    Json list = Json::list();
    const Ref<Camera> camera = Camera::main();
    const int layer = Layers::named("Jump");
    const auto add = [&](Volume& volume) {
        const Ref<Swiped> owner = volume.node().componentAbove<Swiped>();
        if (volume.node().layer() != layer || !owner)
            return;
        const Point middle = volume.low() + (volume.high() - volume.low()) * 0.5f;
        const Vec2 low = camera->toCanvas({volume.low().x, volume.low().y, middle.z});
        const Vec2 high = camera->toCanvas({volume.high().x, volume.high().y, middle.z});
        list.add(Json::object()
                     .with("name", owner->node().name)
                     .with("box", listOf({low.x, low.y, high.x, high.y}))
                     .with("ahead", rounded(middle.z - Hero::self->node().worldPosition().z))
                     .with("worthABlow", owner->isWorthABlow()));
    };
    if (camera && Hero::self)
        Stage::current().root().eachBelow<Volume>(add, false);
    return Json::object().with("targets", list);
}

static Json hero() {
    if (!Hero::self)
        return Json::object().with("hero", Json());
    static constexpr const char* STATES[] = {"initing", "normal", "idle", "dead", "pause"};
    const Hero& player = *Hero::self;
    const PlayerAttribute& counts = *player.attribute;
    Json goal = Json::object()
                    .with("type", LevelManager::self->GetLevelAttribute() ? int(LevelManager::self->GetLevelAttribute()->levelType) : 0)
                    .with("target", GameDataManager::getVali(G_DataType::Task_Total))
                    .with("done", GameDataManager::getVali(G_DataType::Task_Progress))
                    .with("completed", LevelManager::self->IsCompleted());
    return Json::object().with("hero", Json::object()
                                           .with("state", STATES[int(player.m_playerState)])
                                           .with("lane", player.roadIndex)
                                           .with("at", placeOf(player.node().worldPosition()))
                                           .with("speed", rounded(player.curSpeed / Stage::FIXED_STEP))
                                           .with("hp", counts.CurHp())
                                           .with("maxHp", counts.MaxHp())
                                           .with("coins", counts.CurCoin())
                                           .with("distance", int(counts.CurDistance()))
                                           .with("score", GameDataManager::getVali(G_DataType::Score_Game))
                                           .with("kills", counts.allKills())
                                           .with("goal", goal));
}

static Json things(const std::string& tag) {
    Json list = Json::list();
    const Ref<Camera> camera = Camera::main();
    if (!camera)
        return Json::object().with("things", list);
    const auto add = [&](const std::string& name, const std::string& itsTag, Point at) {
        if ((!tag.empty() && itsTag != tag) || !camera->sees(at, SEEN_SIZE))
            return;
        const Vec2 canvas = camera->toCanvas(at);
        list.add(Json::object()
                     .with("name", name)
                     .with("tag", itsTag)
                     .with("lane", laneAt(at))
                     .with("at", placeOf(at))
                     .with("canvas", listOf({canvas.x, canvas.y})));
    };
    Stage::current().root().eachBelow<Pooled>([&](Pooled& thing) { add(thing.node().name, thing.node().tag, thing.node().worldPosition()); }, false);
    if (Coins::self)
        Coins::self->each([&](Point at) { add("coin", "", at); });
    return Json::object().with("things", list);
}

// Those on the road, whether they are seen or not.
static Json enemies() {
    Json list = Json::list();
    if (!GameControl::self)
        return Json::object().with("enemies", list);
    for (const Node& node : GameControl::self->enemys->children())
        if (const Ref<EnemyBase> enemy = node.component<EnemyBase>())
            list.add(Json::object()
                         .with("name", node.name)
                         .with("at", placeOf(node.worldPosition()))
                         .with("ahead", rounded(GameConfig::GetEnemyDistance(Hero::self->node().worldPosition(), node.worldPosition())))
                         .with("seen", enemy->CheckEnemyActive())
                         .with("dead", enemy->CheckEnemyDead()));
    return Json::object().with("enemies", list);
}

// Where everything in the world is that something else may run into.
static Json volumes() {
    Json list = Json::list();
    const auto add = [&](const Volume& volume) {
        std::string path;
        for (const Node* each = &volume.node(); each->parent(); each = each->parent().get())
            path = path.empty() ? each->name : each->name + "/" + path;
        list.add(Json::object().with("path", path).with("low", placeOf(volume.low())).with("high", placeOf(volume.high())));
    };
    Stage::current().root().eachBelow<Volume>(add, false);
    return Json::object().with("volumes", list);
}

// "endless", "boss", or a number on the map. "test" has no levels, as the endless run.
static RunChoice runNamed(const Driver::Arguments& given) {
    const std::string& name = given.text(0);
    if (name == "endless" || name == "test")
        return {RunChoice::Endless};
    return name == "boss" ? RunChoice{RunChoice::HolidayBoss} : RunChoice{RunChoice::MapLevel, LevelId(int(given.number(0)))};
}

void leaveMenus(Driver& driver) {
    driver.frames(1);  // In its first frame the program chooses the saved hero.
    ThreeLanes::skipStart();
    UIManager& panels = *UIManager::instance;
    for (int i = 0; i < MOST_PANELS && panels.GetTopPanel(); ++i) {
        const std::string name = panels.GetTopPanel()->name;
        panels.HidePanel(name, name != "SelectModePanel" && name != "Game_LevelPanel");
    }
    GameRunUI::Hide(true);
}

void setOut(HeroId hero) {
    DataController::instance->chooseHero(hero);
    DataController::instance->InitUserData(hero);
}

// The hero need not own the weapon: then it counts as a new one.
static void lendWeapon(HeroId hero, int tier) {
    const WeaponId weapon = RoleConfig::getRoleWeaponIdByIndex(hero, tier - 1);
    const Row<WeaponLevelProperty> level = WeaponConfig::getWeaponLevelInfo(weapon, max(ItemManager::instance->level(weapon.value), 1));
    GameDataManager::setVal(G_DataType::Weapon_Index, tier);
    GameDataManager::setVal(G_DataType::Weapon_Attack, level ? level->attackAdd : 0);
}

// Starts a run as the level map does: "level 7", or "level 7 103 2" with that hero and his second weapon. "test" is
// the plain road on which moves are tried. Answers when he runs, or when his entrance begins.
static Json level(Driver& driver, const Driver::Arguments& given, bool entrance) {
    const bool test = given.text(0) == "test";
    leaveMenus(driver);
    const HeroId hero(int(given.number(1, GameDataManager::getCurrentRoleId())));
    const RunChoice run = runNamed(given);
    GameDataManager::Reset();
    run.begin();
    DataController::instance->CurSelectGameMode = run.kind == RunChoice::Endless ? GameMode::Classic : GameMode::Adventure;
    setOut(hero);
    GameDataManager::setVal(G_DataType::Health, GameDataManager::getVali(G_DataType::Health_Max));  // the test road has no start that heals him
    if (given.count() > 2)
        lendWeapon(hero, int(given.number(2)));
    if (test) {  // No screen of this world brings the hero's health.
        GameDataManager::setVal(G_DataType::Health_Max, TEST_HEALTH);
        GameDataManager::setVal(G_DataType::Health, TEST_HEALTH);
        Scenes::current().load("world/test_road");
    } else
        LoadingInGame::Show(LoadingInGame::Start_Game);
    driver.hurry(
        [=] {
            return !UIManager::instance->GetPanel(LoadingInGame::Name) && !Scenes::current().loading() && Hero::self
                   && Hero::self->m_playerState == PlayerState::normal && (entrance || !StartManager::self->startAnimation);
        },
        LONGEST_START);
    return Driver::ok(bool(Hero::self));
}

// Something of the run's pool on a lane, so far ahead of the hero, "lay magnet 1 80"; or an enemy who enters as one of
// content/world/places says: "lay crow 1 300".
static Json lay(const Driver::Arguments& given) {
    require(bool(Hero::self), "a run");
    const std::string& name = given.text(0);
    const std::string place = "world/places/" + name;
    const bool enemy = Templates::current().has(place);
    Node& road = *GameControl::self->items;
    const Ref<Node> thing = enemy ? Templates::current().copy(place, road) : ObjectPool::self->getObject(name);
    require(bool(thing), "no thing %s", name.c_str());
    thing->setParent(road);
    thing->setWorldPosition(Player::self->roadAhead(float(given.number(2))) + Vec3{Scale::LANE * float(given.number(1) - 1), 0, 0});
    thing->setActive(true);
    if (enemy) {
        thing->setLocalDegrees({0, 180, 0});  // it faces the hero
        thing->component<EnemyControl>()->spawn({.name = name, .enemyLevel = 1});
    }
    return Driver::ok();
}

// As the display's buttons do, without cooldown or price: "skill 1" and "skill 2" of the hero, as his weapons have
// them or "skill 2 6" with so many shots; "skill super", "skill mech".
static Json skill(const Driver::Arguments& given) {
    require(bool(Hero::self), "a run");
    if (given.text(0) == "super")
        return Driver::ok(ItemsFactory::factory->UseItem(ITEM_MUSTKILL, 0));
    if (given.text(0) == "mech")
        return Driver::ok(NimUIInterface::gameInterface->UseSkillMech());
    const int id = 2 * Hero::self->CharacterIndex + int(given.number(0)) - 1;
    const SkillTiming timing = SkillConfig::getInstance().getSkillTiming(id);
    return Driver::ok(NimUIInterface::gameInterface->UseSkill(id, int(given.number(1, timing.playTimes)), timing.timeBetween, timing.duration));
}

static Json autoplay(const Driver::Arguments& given) {
    const AutoPlay::Skill usual;
    if (!given.isOn(0))
        AutoPlay::stop();
    else
        AutoPlay::start({.strokesASecond = given.number(1, usual.strokesASecond),
                         .missedStrokes = float(given.number(2, 0)),
                         .missedMoves = float(given.number(3, 0)),
                         .notices = given.number(4, 0)});
    return Driver::ok();
}

static Json watched() {
    const Ref<AutoPlay> player = Scenes::current().kept().component<AutoPlay>();
    require(bool(player), "autoplay on");
    const RunWatch& watch = player->watch;
    return Json::object()
        .with("hearts", rounded(watch.heartsLost()))
        .with("wait", rounded(watch.longestWait))
        .with("busy", watch.watched > 0 ? std::round(100 * watch.busy / watch.watched) : 0)
        .with("boss", rounded(watch.longestBoss))
        .with("waitAtBoss", rounded(watch.longestWaitAtBoss))
        .with("moves", watch.moves);
}

void addRunCommands(Driver& driver) {
    using Given = const Driver::Arguments&;
    driver.add("hero", "the hero's state in the run", [](Given) { return hero(); });
    driver.add("targets", "what a finger can strike, with its box on the canvas", [](Given) { return targets(); });
    driver.add("things [TAG]", "what the run's camera sees", [](Given given) { return things(given.count() ? given.text(0) : ""); });
    driver.add("enemies", "all enemies on the road, those that are still hidden, too", [](Given) { return enemies(); });
    driver.add("volumes", "the boxes of all shown volumes in the world", [](Given) { return volumes(); });
    driver.add("level NUMBER|endless|boss|test [HERO] [WEAPON]", "starts a run and answers once the hero is running",
               [&driver](Given given) { return level(driver, given, false); });
    driver.add("entrance NUMBER|endless|boss|test [HERO] [WEAPON]", "starts a run and answers at its opening",
               [&driver](Given given) { return level(driver, given, true); });
    driver.add("lay NAME LANE AHEAD", "places a thing of the run's pool on the road, or an enemy of world/places", lay);
    driver.add("skill 1|2|super|mech [SHOTS]", "starts a skill, without cooldown or price", skill);
    driver.add("away", "tells the game that its window has gone away and come back", [](Given) {
        for (const bool leaves : {true, false})
            Stage::current().root().sendBelow("OnApplicationPause", leaves);
        return Driver::ok();
    });
    driver.add("fall", "takes the hero's last life", [](Given) {
        require(bool(Hero::self), "a run");
        Hero::self->attribute->SetCurHp(0);
        Hero::self->Dead(true);
        return Driver::ok();
    });
    driver.add("autoplay on|off [STROKES MISSED SLIPS NOTICES]",
               "steers the hero past obstacles and strikes targets; with so many strokes a second, shares of them and of moves that fail, "
               "and seconds until it strikes what has come into reach",
               autoplay);
    driver.add("watched", "what the run has cost and asked for since \"autoplay on\"", [](Given) { return watched(); });
}
