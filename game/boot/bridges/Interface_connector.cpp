#include "game/boot/bridges/Interface_connector.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "game/battle/BattleObjectPool.h"
#include "game/battle/PVEBoss.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/enemies/CrowEnemy.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UnsettledRun.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/run/LevelManager.h"
#include "game/run/StartManager.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/MechModelControl.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include "game/runner/skills/SuperSkill.h"
#include "game/track/pickups/HollinItem.h"

using Data = GameDataManager;

Interface_connector::Interface_connector() { NimUIInterface::RegisterGameInterface(*this); }

// --- The run as a whole ---

void Interface_connector::StartAnimation() {
    NimUIInterface::instance->resumeRun();
    StartManager::self->StartAnimation();
    Data::setStatus(GameStatus::Running);
    Data::setVal(G_DataType::Game_Time_Start, Clock::now().text());
    Data::setVal(G_DataType::Task_Progress, 0);
    Data::setVal(G_DataType::Game_Time_Remain, 0);  // the countdown's first step shows it
    Data::setVal(G_DataType::Tmp_Data1, -1);
    Data::setVal(G_DataType::Tmp_Data2, 0);
    Data::setVal(G_DataType::Kill_NPC, 0);
    GameRunUI::Initialize(true);
    UnsettledRun::begin();
}
void Interface_connector::StartRun() {
    Player::self->Restart();
    smoothfollow::self->StartRun();
    StartAnimation();
}
void Interface_connector::BacktoMenu() {
    if (!Player::self)
        return;
    Player::self->Restart();
    smoothfollow::self->StartRun();
    ChangePlayer();
}
void Interface_connector::ChangePlayer() {
    if (StartManager::self)
        StartManager::self->ChangePlayer();
}
void Interface_connector::Revive() {
    Data::setStatus(GameStatus::Running);
    NimUIInterface::instance->resumeRun();
    if (Player::self)
        Player::self->Revive();
}
bool Interface_connector::PauseGame() { return !Player::self || Player::self->m_playerState == PlayerState::normal; }
void Interface_connector::OnGamePauseUI(bool isShow) {
    if (isShow && Player::self && Player::self->modelControl)
        Player::self->modelControl->StopChangeSound();
}
bool Interface_connector::ShowFailDialog() { return Player::self && Player::self->isShowFail; }
float Interface_connector::Getprogress() {
    return ObjectPool::self ? ObjectPool::self->Getprogress() : BattleObjectPool::self ? BattleObjectPool::self->GetProgress() : 0;
}

// --- Its figures ---

static const PlayerAttribute& counts() { return *Player::self->attribute; }
float Interface_connector::CurCoin() { return Player::self ? float(counts().CurCoin()) : 0; }
void Interface_connector::AddCoin() { Player::self->attribute->AddCoin(ItemsFactory::factory->CheckAItemUsed(ITEM_DOUBLECOIN) ? 2 : 1); }
int Interface_connector::CurHp() { return Player::self ? counts().CurHp() : 0; }
int Interface_connector::Armor() { return Player::self ? counts().armor : 0; }
float Interface_connector::CurDistance() { return Player::self ? float(int(counts().CurDistance())) : 0; }
std::string Interface_connector::CurLevel() { return textOf("{}", Player::self ? Player::self->curLevel : 0); }
int Interface_connector::WolfCount() { return Player::self ? counts().WolfCount : 0; }
int Interface_connector::ShiguiCount() { return Player::self ? counts().ShiguiCount : 0; }
int Interface_connector::ShuguaiCount() { return Player::self ? counts().ShuguaiCount : 0; }

// The distance and two for each coin, with all bonuses; child 0 of the cell is what came without, child 1 the rest.
void Interface_connector::CalcScore() {
    const int coins = BufferManager::CalcCoin(Data::getVali(G_DataType::Coin_Collection));
    const int base = int(Data::getValf(G_DataType::Distance_Game) + 2 * float(coins)), total = int(BufferManager::CalcScore(float(base)));
    Data::setVal(G_DataType::Score_Game, 0, base);
    Data::setVal(G_DataType::Score_Game, 1, total - base);
    Data::setVal(G_DataType::Score_Game, total);
}

// --- Skills and props ---

void Interface_connector::RotateIn() { SuperSkill::self->RotateIn(-1); }

bool Interface_connector::UseSkill(int skillId, int count, float time, float duration) {
    if (CrowEnemy::holdsHero())  // or its long cooldown would begin for nothing
        return false;
    Player& hero = *Player::self;
    if (skillId >= hero.skillManager->GetFirstPetIndex())
        return hero.petControl && hero.petControl->ReleaseSkill(false, false, count, time, duration);
    if (!hero.skillManager->CharacterSkillEvent(skillId, count, time, duration, false, false))
        return false;
    GameConfig::gameInterface->PlaySkillSound(skillId);
    return true;
}
bool Interface_connector::checkSkillMech() {
    return Player::self->m_playerState != PlayerState::dead && !LevelManager::self->IsCompleted() && SuperSkill::self->CheckUseSuperSkill();
}
bool Interface_connector::UseSkillMech() {
    if (!checkSkillMech())
        return false;
    SuperSkill::self->RotateInByMech(-1);
    return true;
}
bool Interface_connector::CheckWingSkill() { return !Player::self->wingControl->CheckWingType(WING_NONE); }

float Interface_connector::GetItemValue(UICurrencyType type) {
    static constexpr struct {
        UICurrencyType tool;
        ItemType item;
    } TOOLS[] = {
        {UICurrencyType::Tools2_WudiChange, ITEM_SHAPECHANGED},   {UICurrencyType::Tools1_Protect, ITEM_PROTECT},
        {UICurrencyType::Tools3_DoubleAttack, ITEM_DOUBLEATTACK}, {UICurrencyType::Tools4_HpRecovery, ITEM_ADDBLOOD},
        {UICurrencyType::Tools5_YijiBisha, ITEM_MUSTKILL},
    };
    for (const auto& known : TOOLS)
        if (known.tool == type && ItemsFactory::factory)
            return ItemsFactory::factory->GetItemValue(known.item);
    return -1;
}
bool Interface_connector::UseItem(int type, float time) {
    return ItemsFactory::factory->CheckUseItem(ItemType(type)) && ItemsFactory::factory->UseItem(ItemType(type), time);
}
bool Interface_connector::CheckUseItem(UICurrencyType) { return ItemsFactory::factory && ItemsFactory::factory->CheckUseItem(ITEM_DOUBLEATTACK); }

void Interface_connector::OnUpgrade(int type) {
    constexpr int WEAPON = 2;
    const int tier = Data::getVali(G_DataType::Weapon_Index);
    if (BattlePVEManager::self)  // a fighter is armed anew after any upgrade
        BattlePVEManager::self->SetPlayersWeapon(UIPVEGameRun::instance->weaponSlot(), tier);
    else if (Player::self && type == WEAPON)
        Player::self->modelControl->SetWeaponId(tier, false);
}

void Interface_connector::ResetHollinDungeonsSave() { HollinItem::SaveStoneData(0, 0, 0); }

void Interface_connector::SetBossStop(bool isStop) {
    if (PVEBoss::instance)
        PVEBoss::instance->isStop = isStop;
}
int Interface_connector::BackInsertIndex() { return BattlePVEManager::self->CanInSertEventIndex(); }
void Interface_connector::InsertEventList(const std::string& eve, int index) { BattlePVEManager::self->AddEventAtIndex(eve, index); }
float Interface_connector::GetFightById(HeroId id, PetId petId) { return PVEFigterManager::CalcPVEFighter(id.value, petId.value); }
void Interface_connector::PVEBuyCallHelpToRelive() { BattlePVEManager::self->BuyCallHelpToRelive(); }
bool Interface_connector::isPVEPlayerDeadByIndex(int index) { return BattlePVEManager::self->BackIsPlayerLivingByIndex(index); }

void Interface_connector::ControllBossAct(bool isTeach) {
    if (const Ref<RunBoss> boss = Player::self ? Player::self->boss : nullptr)
        boss->SlowCameraAni(isTeach ? 0 : boss->slowSpeed);
}

// --- For screens ---

Ref<Node> Interface_connector::createMechByRoleID(Node& parent, HeroId hero, bool isShowRole) {
    const Ref<MechModelControl> mech = MechModelControl::initModel(parent);
    if (isShowRole && RoleModelManager::instance->HasRoleModel(hero)) {
        Node& figure = *RoleModelManager::instance->loadRoleModel(hero, mech->node(), RoleFigure::Run).prefab;
        for (const char* weapon : {"weapon1", "weapon2", "weapon3"})
            figure.child(weapon)->setActive(false);
        figure.child("wing")->setActive(ItemManager::instance->level(hero.value) >= HeroDeals::WOKEN);
        mech->initModelForUI(figure);
    }
    mech->node().setLayer(parent.layer());
    return &mech->node();
}
