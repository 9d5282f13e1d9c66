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
// Every candidate is equally likely. A place that levels with different enemies share says ofLevel="true": its
// list then counts only the kinds for which the level has a record, and falling bombs, which need none.
class EnemyControl : public Component {
public:
    Ref<EnemyBase> enemy;
    bool isActiveStop = false;  // its enemy waits for a sequence
    std::vector<EnemyControlInfo> enemyInfo;
    bool ofLevel = false;
    std::vector<std::string> enemysName;  // the pool names expected here, for the check of road pieces

    void ClearEnemy();                    // the place empties itself when its enemy is recycled
    void spawn(const NewRoadInfo& info);  // fills the place
    void recycle();                       // the piece goes back to the pool

    // An enemy of this place, not yet reset, for DefendEnemyManager. On failure it logs why and returns null.
    Ref<EnemyBase> take(const std::string& piece, const std::string& group);
    void put(EnemyBase& made, float heroSpeed);  // starts it here
    static void describe(Description<EnemyControl>& d);

private:
    const EnemyControlInfo* draw() const;  // null if there are no candidates
    bool showBlood = true;                 // of the one drawn
};
