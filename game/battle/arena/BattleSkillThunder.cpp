/*
 * Brings out pooled objects one after another at the target. PlaySkill() sets the number and the
 * interval, Logic() releases them and drops those that have ended, and the skill plays until none
 * is left in the list.
 */
#include "game/battle/arena/BattleSkillThunder.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/battle/BattleObjectPool.h"
#include <utility>

void BattleSkillThunder::PlaySkill(std::string_view name, int count, float seconds) {
    skillName = name;
    skillCount = count;
    // Starting with a full interval makes the first strike due in the next Logic().
    curTime = interval = seconds;
    playSkill = true;
}

void BattleSkillThunder::Logic(float dt) {
    if (!playSkill)
        return;
    // An object that has gone or is inactive has finished its strike.
    std::erase_if(list, [](const Ref<Node>& object) { return !object || !object->active(); });
    if (skillCount <= 0)
        playSkill = !list.empty();
    else if (curTime < interval)
        curTime += dt;
    else {
        curTime = 0;
        --skillCount;
        AddObject();
    }
}

void BattleSkillThunder::AddObject() {
    // If the pool has none to give, the strike is still used up, so the series comes to its end.
    if (const Ref<Node> object = BattleObjectPool::self->getObject(skillName)) {
        // Placed before it is shown, so it doesn't appear at its old place.
        place(*object);
        object->setActive(true);
        list.push_back(object);
    }
}

void BattleSkillThunder::place(Node& object) { object.setWorldPosition(target->worldPosition()); }

void BattleSkillThunder::Reset() {
    playSkill = false;
    // The list is emptied before the objects go back, so a second Reset() finds nothing to return.
    for (const Ref<Node>& object : std::exchange(list, {}))
        if (object)
            BattleObjectPool::self->addObject(*object);
}

void BattleSkillThunder::describe(Description<BattleSkillThunder>& d) { FIELDS(d, target); }
