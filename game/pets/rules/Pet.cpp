/*
 * Parses a pet's levels and stages from its table row and answers questions about its growth.
 * ItemManager keeps the level and PlayerUtils the steps within a level, which is why the setters
 * can be const. Init has to run before MaxLevel, stageAt or stageAhead can reflect the row; mend
 * does that.
 */
#include "game/pets/rules/Pet.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/Limits.h"
#include "game/core/PlayerUtils.h"

static constexpr int MOST_LEVELS = 100;
static constexpr Limit<Pet> LIMITS[] = {{"attackInit", &Pet::attackInit, 0, 1e6f}, {"attackLevelUp", &Pet::attackLevelUp, 0, 1e6f}};

const std::string& Pet::m_Name() const { return ItemManager::instance->GetItem(m_PetId).name; }
int Pet::m_Level() const { return ItemManager::instance->level(m_PetId); }
void Pet::setLevel(int level) const { ItemManager::instance->UpgradeItemTo(m_PetId, level); }
int Pet::EvolveLevel() const {
    const EvolveInfo* const stage = stageAt(m_Level());
    return stage ? stage->evolveLevel : 0;
}
// With attackInit 10 and attackLevelUp 2, level 3 gives 16.
float Pet::GetAttack(int level) const {
    if (!ItemManager::instance->owns(m_PetId))
        return 0;
    return attackInit + attackLevelUp * float(level < 1 ? m_Level() : level);
}

// Pet 31 at level 4 gives "PetAttribute.SecondLevel31_4"; saved steps are found again only under
// the same key.
static std::string stepsKey(const Pet& pet, int level) { return textOf("PetAttribute.SecondLevel{}_{}", pet.m_PetId, level); }
int Pet::getSecondLevel(int level) const { return PlayerUtils::GetInt(stepsKey(*this, level)); }
void Pet::SaveSencondLevel(int level, int steps) const { PlayerUtils::Save(stepsKey(*this, level), steps); }
void Pet::AddSecondLevel(int level, int steps) const { SaveSencondLevel(level, sumWithin(getSecondLevel(level), steps)); }

const EvolveInfo* Pet::stageAt(int level) const {
    const EvolveInfo* reached = nullptr;
    // The comparison is strict: with stages at 0, 5 and 10, a pet at level 5 is still in the first
    // and enters the second at 6.
    for (const EvolveInfo& stage : evolveDatas)
        if (stage.level < level)
            reached = &stage;
    return reached;
}
const EvolveInfo* Pet::stageAhead(int level) const {
    // Not strict, so at level 5 the stage ahead is the one at 5, still to be evolved into.
    for (const EvolveInfo& stage : evolveDatas)
        if (stage.level >= level)
            return &stage;
    return nullptr;
}

// Stages come in rising order, the first at level 0 and none after the last level.
static std::vector<EvolveInfo> stagesOf(const Pet& pet) {
    std::vector<EvolveInfo> stages;
    for (const std::string_view entry : Parts(pet.evolveLevelStr, ',')) {
        std::string_view fields[4];
        int count = 0;
        for (const std::string_view field : Parts(entry, '_'))
            if (count < 4)
                fields[count++] = field;
        // The first entry must have level 0; later ones must lie above the one before and not
        // beyond MaxLevel. A refused entry uses up no stage number.
        const int level = intOf(fields[0], -1), least = stages.empty() ? 0 : stages.back().level + 1;
        if (count < 4 || level < least || level > (stages.empty() ? 0 : pet.MaxLevel()))
            logWarning("petList, {}: evolveLevelStr can't have \"{}\" there", pet.m_PetId, entry);
        else
            stages.push_back({level, int(stages.size()) + 1, std::string(fields[3]), intOf(fields[1]), intOf(fields[2])});
    }
    return stages;
}

void Pet::Init() {
    levelIds.clear();
    for (const std::string_view entry : Parts(levelStr, ','))
        if (const int id = intOf(entry); id < 0)
            logWarning("Pet引用了错误的等级索引 + {}", m_PetId);
        else
            levelIds.push_back(id);
    // stagesOf asks for MaxLevel, so levelIds must be filled first.
    evolveDatas = stagesOf(*this);
    evolveLevels.clear();
    for (const EvolveInfo& stage : evolveDatas)
        evolveLevels.push_back(stage.level);
}

// Returns the name of the column that rules the row out, or null if there is none.
const char* Pet::mend(Pet& row) {
    if (row.m_PetId < ItemID::Pet1 || row.m_PetId > ItemID::PetMax)
        return "m_PetId";
    keepWithin(LIMITS, row, "petList", row.m_PetId);
    row.Init();
    return row.MaxLevel() > MOST_LEVELS ? "levelStr" : nullptr;
}
void Pet::describe(Description<Pet>& d) {
    FIELDS(d, m_PetId, m_Sex, m_Version, m_BuffId, m_SkillId, m_IsExclusive, mExclusiveHeroId, m_ModelPrefabName, m_Flag, unlockPayConfigId,
           downloadDesc, levelStr, evolveLevelStr, attackInit, attackLevelUp);
}
