#include "game/battle/arena/ArenaDuel.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "game/basics/enemyBloodPlane.h"
#include "game/battle/arena/BattleEnemy.h"
#include "game/battle/arena/BattleSkillGiant.h"
#include "game/battle/arena/BattleSkillInvisible.h"
#include "game/battle/arena/BattleSkillThunder.h"
#include "game/battle/rules/ArenaDataManager.h"
#include "game/battle/rules/BattleSetup.h"
#include "game/battle_screens/UIArenaBloodFly.h"
#include "game/battle_screens/arena/ArenaDuelUI.h"
#include "game/battle_screens/enemyBlood.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/runner/figure/ModelControl.h"
#include "game/sounds/PVEMusicManager.h"

static constexpr float PAUSE = 0.6f, SERIES_INTERVAL = 0.35f;  // seconds
static constexpr int SERIES = 3, CRITICAL = 2;                 // strikes of a skill; times the damage

static int ownValue(EArenaData type) { return ArenaDataManager::instance->GetArenaData(false, type); }

static void play(SoundClip PVEMusicManager::* sound) { PVEMusicManager::instance->PlayEffect((*PVEMusicManager::instance).*sound); }

static void dress(BattleRoleBase& role, HeroId hero, PetId pet) {
    const RoleModelItem figure = RoleModelManager::instance->loadRoleModelForArenaEnemy(hero, role.node(), RoleFigure::Run);
    role.SetModelControl(*figure.prefab, hero, figure.extraData,
                         pet ? PetModelManager::getPetGameModelOfArenaEnemy(pet, false, role.node()).gamePrefab : nullptr);
}

void ArenaDuel::started() {
    const BattlePlayerModel own = BattleSetup::member(0);
    dress(*hero, HeroId(own.id), PetId(own.petId));
    hero->modelControl->SetWeaponId(RoleConfig::getRoleWeaponIndex(HeroId(own.id)));
    hero->modelControl->Initalization(true);
    hero->modelControl->PlayStand();
    const ArenaEnemyVO enemy = ArenaDataManager::instance->GetEnemyVO();
    dress(*rival, idOf(HeroIndex(enemy.nRoleID)), idOf(PetIndex(enemy.nPetID)));

    display = ArenaDuelUI::open();
    heroBar = display->node().componentBelow<enemyBlood>();
    heroBar->Reset(float(ownValue(EArenaData::ARENA_类型_初始血量)), RoleConfig::getRoleLevelInfo(HeroId(own.id))->level);
    run(fight());
}

void ArenaDuel::removed() {
    if (display)
        ArenaDuelUI::close();
}

void ArenaDuel::frameStep(float dt) {
    for (BattleSkillBase* skill : std::initializer_list<BattleSkillBase*>{giant.get(), invisible.get(), thunder.get(), wave.get()})
        skill->Logic(dt);
}

int ArenaDuel::ownBlood() const { return int(heroBar->curValue); }
int ArenaDuel::rivalBlood() const { return int(rival->blood->curValue); }

Routine ArenaDuel::fight() {
    for (int round = 0; ownBlood() > 0 && rivalBlood() > 0; ++round) {
        AWAIT(seconds(PAUSE));
        AWAIT(heroTurn(round));
        AWAIT(seconds(PAUSE));
        if (rivalBlood() > 0)
            AWAIT(rivalTurn());
    }
    giant->Reset();
    invisible->Reset();
    const bool won = ownBlood() > 0;
    (won ? hero->modelControl : rival->modelControl)->PlayWin();
    play(won ? &PVEMusicManager::pveGamePlayerWin : &PVEMusicManager::pveGamePlayerDefeat);
    display->showOutcome(won);
    over = true;
}

// He goes through his moves in order: a plain attack, waves, a giant's attack, thunder, an attack from which he returns unseen.
Routine ArenaDuel::heroTurn(int round) {
    switch (round % 5) {
    case 1: AWAIT(cast(*wave, "duel_wave")); co_return;
    case 2: giant->PlaySkill(1); break;
    case 3: AWAIT(cast(*thunder, "duel_thunder")); co_return;
    case 4: invisible->PlaySkill(1); break;
    default: hero->PlaySkill(true);
    }
    hero->Attack(1);
    AWAIT(until([this] { return !hero->CheckAttackState(); }));
    hitRival(giant->CheckSkillPlaying() ? 2 : 1);
    giant->UpdateCount();
}

Routine ArenaDuel::cast(BattleSkillThunder& series, const char* effect) {
    ModelControl& figure = *hero->modelControl;
    hero->PlaySkill(false);
    figure.PlayAndQueue(figure.skillName, figure.of(figure.standName));
    play(&PVEMusicManager::pveBossEffect);
    series.PlaySkill(effect, SERIES, SERIES_INTERVAL);
    AWAIT(until([&series] { return !series.CheckSkillPlaying(); }));
    hero->finishSkill();
    hitRival(SERIES);
}

void ArenaDuel::hitRival(int strength) {
    const bool isCrit = Random::current().happens(ownValue(EArenaData::ARENA_类型_暴击概率));
    const int blood = ownValue(EArenaData::ARENA_类型_战斗力) * strength * (isCrit ? CRITICAL : 1);
    hero->startShake();
    rival->OnSelfHurt(blood, isCrit);
    showLoss(blood, false, isCrit);
}

Routine ArenaDuel::rivalTurn() {
    rival->UpdateRateInfo();
    rival->Attack(1);
    AWAIT(until([this] { return !rival->CheckAttackState(); }));
    if (invisible->CheckSkillPlaying()) {
        invisible->UpdateCount();
        co_return;
    }
    const int blood = rival->attack * (rival->isCrit ? CRITICAL : 1);
    heroBar->curValue = float(max(ownBlood() - blood, 0));
    showLoss(blood, true, rival->isCrit);
    if (ownBlood() == 0)
        hero->modelControl->EnableRagdoll(true);
}

void ArenaDuel::showLoss(int blood, bool isSelf, bool isCrit) {
    play(&PVEMusicManager::pveFingerHit);
    Node& place = *display->node().child(isSelf ? "ownLoss" : "rivalLoss");
    Templates::current().copy("screens/battle/parts/blood_fly", place)->component<UIArenaBloodFly>()->Show(blood, isSelf, isCrit, {});
}

void ArenaDuel::describe(Description<ArenaDuel>& d) { FIELDS(d, hero, rival, giant, invisible, thunder, wave); }
