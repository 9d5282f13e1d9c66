#pragma once
#include "engine/scene/Component.h"
#include "game/events/rules/ECtrlEnemyType.h"
#include "game/track/RoadData.h"

class EnemyBase;

struct EnumType {  // how it enters, how it runs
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
//
//   <EnemyControl> <enemy type="crow"> <way action="2" run="3"/> </enemy> <enemy type="plane"> … </enemy> </EnemyControl>
//
// On a level that has records of enemies only the candidates among them come, if there are any.
class EnemyControl : public Component {
public:
    Ref<EnemyBase> enemy;
    bool isActiveStop = false;  // its enemy waits for a sequence
    std::vector<EnemyControlInfo> enemyInfo;
    void spawn(const NewRoadInfo& info);  // fills the place
    void recycle();                       // the piece goes back to the pool

    // For who fills places in another way (DefendEnemyManager): an enemy of this place, not yet reset. None: the log tells why.
    Ref<EnemyBase> take(const std::string& piece, const std::string& group);
    void put(EnemyBase& made, float heroSpeed);  // starts it here
    static void describe(Description<EnemyControl>& d);

private:
    const EnemyControlInfo* draw() const;  // none: there are no candidates
    bool showBlood = true;                 // of the one drawn
};
