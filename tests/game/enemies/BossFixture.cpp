#include "tests/game/enemies/BossFixture.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/basics/enemyBloodPlane.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/enemies/bosses/BossManager.h"
#include "game/enemies/bosses/SpringBoss.h"
#include "game/facade/GameConst.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/company/SchoolBus.h"

void BossFixture::Overlay::describe(Description<Overlay>& d) { d.plain(); }

void BossFixture::Overlay::begin(BeginQTE& event) {
    if (event.nTag != 0)
        return;
    layouts.push_back(event.index);
    waits = true;
    Player::self->boss->SlowCameraAni(0);
}

BossFixture::BossFixture() {
    ObjectPool::self->isCrowTutoral = false;
    BossStepConfig& step = display.steps.emplace_back();
    step.interval = 1;
    step.maxEnemyCount = 2;
    for (int type = 0; type < 5; ++type)
        step.enemyAttribute.push_back({ECtrlEnemyType(type), BLOW, 1, 1, 40, 40});
}

float BossFixture::health() const {
    const enemyBloodPlane& bar = *hero.boss->node().child("blood")->component<enemyBloodPlane>();
    return bar.curValue / bar.MaxValue;
}

Node& BossFixture::fromPool(const char* name) {
    Node& made = *ObjectPool::self->getObject(name);
    made.setParent(road);
    return made;
}

void BossFixture::start(Kind wanted) {
    kind = wanted;
    ObjectPool& pool = *ObjectPool::self;
    if (kind == Toad || kind == Giant) {
        GameDataManager::setVal(G_DataType::Car_Blood, GameConst::Car_Min_Blood);
        pool.schoolBus = &fromPool("schoolbus");
        pool.schoolBus->setActive(true);
        hero.schoolBus = pool.schoolBus->component<SchoolBus>();
        pool.bossQTE = &fromPool(kind == Toad ? "BossQTE" : "ProtectedBoss");
    } else if (kind == Beast)
        hero.boss = hero.springBoss = fromPool("SpringBoss").component<SpringBoss>();
    else if (kind == Chest)
        BossManager::self->reverseBoss = &fromPool("ReverseEnemy");
    constexpr LevelType TYPES[] = {Type_BossQTE, Type_Boss, Type_KillStone, Type_KillStone, Type_KillStone, Type_SpringBoss, Type_RunAfter};
    begin(textOf("<type>{}</type><target>{}</target><moveSpeed>120</moveSpeed><attackDistance>120</attackDistance><other>{}</other>",
                 int(TYPES[kind]), kind == Chest ? 60 : 1, other),
          "<EnemyAttributeData><levelId>1</levelId><id>3</id><hp>100</hp><attack>4</attack></EnemyAttributeData>");
    callBoss();
}

void BossFixture::callBoss() {
    if (kind == Toad || kind == Giant) {
        ObjectPool::self->bossQTE->setActive(true);
        hero.schoolBus->InitBoss();
    } else if (kind != Chest) {
        Node& stop = fromPool(kind == Tree ? "tree_stop" : kind == Elder ? "elder_stop" : kind == Beast ? "beast_stop" : "elder_run");
        stop.setWorldPosition(hero.node().worldPosition() + Vec3{0, 0, 20});
        stop.setActive(true);
    }
    REQUIRE(until([&] { return hero.boss && hero.boss->inPlay(); }));
}

void BossFixture::answer(bool tapped) {
    overlay.waits = false;
    GameEventDispatcher::dispatcherEvent(BossQTEResultEvent(tapped));
}

bool BossFixture::playUntil(const std::function<bool()>& done, float seconds) {
    for (; seconds > 0 && !until(done, 0.25f); seconds -= 0.25f) {
        hero.attribute->SetCurHp(hero.attribute->MaxHp());
        overlay.waits ? answer(true) : void(Swiped::strikeNearest());
    }
    return done();
}
