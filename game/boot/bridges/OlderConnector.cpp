#include "game/boot/bridges/OlderConnector.h"
#include "game/basics/ItemType.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/older/Older.h"
#include "game/older/progress/OlderSkills.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"

static constexpr float BETWEEN_CASTS = 0.6f, SKILL_LASTS = 5;  // seconds

int OlderConnector::KillEnemysCount() { return Hero::self ? GameDataManager::getVali(G_DataType::Kill_NPC) : 0; }

// A run has loaded only its own hero's two skills, so every first skill is cast as his first, and every second as his second.
bool OlderConnector::SkillEvent(UISkillType type, int times) {
    const int which = OlderSkills::iconOf(type, Older::hero()).column % Older::SLOTS;
    return Hero::self && UseSkill(Older::SLOTS * Older::hero() + which, times, BETWEEN_CASTS, SKILL_LASTS);
}
// A tool is paid before it acts, so one that would do nothing is refused.
bool OlderConnector::CheckUseItem(UICurrencyType tool) {
    if (!Interface_connector::CheckUseItem(tool))
        return false;
    if (tool == UICurrencyType::Tools4_HpRecovery)
        return CurHp() < Hero::self->attribute->MaxHp();
    return tool != UICurrencyType::Tools5_YijiBisha || checkSkillMech();
}
void OlderConnector::UseTool(UICurrencyType tool, float seconds) {
    PlayerAttribute& hero = *Hero::self->attribute;
    switch (tool) {
    case UICurrencyType::Tools4_HpRecovery: hero.SetCurHp(min(hero.CurHp() + hero.MaxHp() / 2, hero.MaxHp())); break;
    case UICurrencyType::Tools1_Protect: UseItem(int(ITEM_PROTECT), seconds); break;
    case UICurrencyType::Tools3_DoubleAttack: UseItem(int(ITEM_DOUBLEATTACK), seconds); break;
    case UICurrencyType::Tools2_WudiChange: UseItem(int(ITEM_SHAPECHANGED), seconds); break;
    default: break;
    }
}
