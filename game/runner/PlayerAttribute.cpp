#include "game/runner/PlayerAttribute.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"

using Data = GameDataManager;

int PlayerAttribute::CurCoin() const { return Data::getVali(G_DataType::Coin_Collection); }
void PlayerAttribute::AddCoin(int count) { Data::addVal(G_DataType::Coin_Collection, count); }
float PlayerAttribute::CurDistance() const { return Data::getValf(G_DataType::Distance_Game); }
void PlayerAttribute::AddDistance(float shown) { Data::addVal(G_DataType::Distance_Game, shown); }
int PlayerAttribute::CollectItemCount() const { return Data::getVali(G_DataType::Collect_Reel); }
void PlayerAttribute::AddItemCount(int count) { Data::addVal(G_DataType::Collect_Reel, count); }
int PlayerAttribute::LostEnemy() const { return Data::getVali(G_DataType::Miss_NPC); }
void PlayerAttribute::AddLostEnemy(int count) { Data::addVal(G_DataType::Miss_NPC, count); }
int PlayerAttribute::MaxHp() const { return Data::getVali(G_DataType::Health_Max); }
int PlayerAttribute::CurHp() const { return Data::getVali(G_DataType::Health); }
void PlayerAttribute::SetCurHp(int value) { Data::setVal(G_DataType::Health, value); }
void PlayerAttribute::SetLastTime(int seconds) { Data::setVal(G_DataType::Game_Time_Remain, seconds); }

void PlayerAttribute::AddEnemyCount(int kind, int count) { Data::addVal(G_DataType::Kill_NPC, kind - 1, count); }
int PlayerAttribute::GetKillEnemyCount(int kind) const { return Data::getVali(G_DataType::Kill_NPC, kind - 1); }
int PlayerAttribute::allKills() const { return Data::getVali(G_DataType::Kill_NPC); }

void PlayerAttribute::ResetAttribute() {
    energy = 100;
    ComboCount = MaxComboCount = WolfCount = ShiguiCount = ShuguaiCount = FlyEnemyCount = KillBossCount = CollectPropCount = 0;
    ChaseCount = WaveDefendCount = 0;
    RealDistance = MaxRealDistance = WaveDefendProgress = 0;
    Data::setVal(G_DataType::Coin_Collection, 0);  // raises the event that the display listens to
    Data::ResetInGame();
}

void PlayerAttribute::describe(Description<PlayerAttribute>& d) { d.plain(); }
