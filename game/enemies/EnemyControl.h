#pragma once
#include "game/track/RoadData.h"
#include "engine/scene/Component.h"

class EnemyBase;

enum class ECtrlEnemyType { Type_Enemy_Crow, Type_Enemy_Bomb, Type_Enemy_Plane, Type_Enemy_Fly, Type_Enemy_Stone, Type_Bomb };     // index of ObjectPool::enemys
constexpr const char* namesOf(ECtrlEnemyType) { return "crow bomber plane fly stone bomb"; }

struct EnumType {                                      // how it enters, how it runs
    int actionType = 0, runType = 0;
    static void describe(Description<EnumType>& d);
};
struct EnemyControlInfo {
    ECtrlEnemyType enemyType = ECtrlEnemyType::Type_Enemy_Crow;
    std::vector<EnumType> enumType;
    bool showEnemyBlood = true;
    static void describe(Description<EnemyControlInfo>& d);
};

// A place on a piece of road where an enemy stands: one of its candidates, drawn each time the piece is laid.
class EnemyControl : public Component {
public:
    Ref<EnemyBase> enemy;
    bool isActiveStop = false;                         // its enemy waits for a sequence
    std::vector<EnemyControlInfo> enemyInfo;
    void spawn(const NewRoadInfo& info);               // fills the place
    void recycle();                                    // the piece goes back to the pool
    static void describe(Description<EnemyControl>& d);
};
