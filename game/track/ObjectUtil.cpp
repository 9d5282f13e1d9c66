#include "game/track/ObjectUtil.h"
#include "game/enemies/DefendEnemyManager.h"
#include "game/enemies/EnemySquare.h"
#include "game/track/ExtractObstruct.h"
#include "engine/scene/Description.h"

void ObjectUtil::ShowSkill(const NewRoadInfo&) {}
Ref<Node> ObjectUtil::CreateSkillIcon(Node&, int, Ref<EnemySquare>) { return {}; }
Ref<Node> ObjectUtil::CreateItemIcon(Node&) { return {}; }
void ObjectUtil::ShowWeaponIcon(int, Point, int, Ref<EnemySquare>) {}
void ObjectUtil::ShowSafe() {}
void ObjectUtil::describe(Description<ObjectUtil>& d) {
    d.field("safe", &ObjectUtil::safe).field("obstruct", &ObjectUtil::obstruct).field("defend", &ObjectUtil::defend);
}
