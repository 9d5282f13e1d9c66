#include "game/pets/PetDescriptInfo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetManager.h"
#include "game/ui/kit/GrowthColumns.h"

void PetDescriptInfo::setDescName(const std::string& name) { labDescName->setText(name); }

void PetDescriptInfo::RefreshDescInfo(const Pet& pet, HeroId enterHero) {
    const Row<PetSkill> skill = PetManager::getPetSkill(pet.id());
    const Item& skillItem = ItemManager::instance->GetItem(skill ? skill->itemId : ItemID::None);
    spFlag->setPicture(pet.m_Flag);
    labHero->setText(ItemManager::instance->GetItem(pet.mExclusiveHeroId).name);
    labSkill->setText(skillItem.name);
    labDesc->setText(skillItem.description);
    spSkillIcon->setPicture(skillItem.spriteName);
    spExclusive->setActive(pet.m_IsExclusive || pet.mExclusiveHeroId == enterHero.value);
}

static void showLevel(Label& labLevel, Label& labCDTime, const Pet& pet, int level) {
    const Row<PetSkillLevelConfig> skill = PetManager::getSkillLevelConfig(pet.id(), level, true);
    labLevel.setText(textOf("{}级", level));
    labCDTime.setText(textOf("{:g}秒", skill ? skill->cdTime : 0));
}
void PetDescriptInfo::RefreshLevelInfo(const Pet& pet, int curLevel, bool atEnd) {
    showLevel(*labLevel1, *labCDTime1, pet, curLevel);
    const bool grown = !PetManager::getLevelConfig(pet.id(), curLevel + 1);
    showLevel(*labLevel2, *labCDTime2, pet, grown ? curLevel : curLevel + 1);
    columns->showFullGrown(grown);
    const Row<PetLevelConfig> config = atEnd ? nullptr : PetManager::getLevelConfig(pet.id(), curLevel);
    const int done = config ? pet.getSecondLevel(pet.m_Level()) : 1, needed = config ? config->upgradeTimes : 1;
    spProgress->setValue(float(done) / float(needed));
    labProegress->setText(textOf("{}/{}", done, needed));
    labPetName->setText(pet.m_Name());
}

void PetDescriptInfo::describe(Description<PetDescriptInfo>& d) {
    CHILDREN(d, mDesc, mUpgrade, labDescName, labHero, labSkill, labDesc, spFlag, spSkillIcon, spExclusive);
    CHILDREN(d, columns, labPetName, labLevel1, labCDTime1, labLevel2, labCDTime2, labProegress, spProgress);
}
