#include "game/pets/SkillUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetManager.h"
#include "game/ui/UIManager.h"

Ref<SkillUI> SkillUI::instance;

void SkillUI::Show(const PetSkill& skillVO, int depth) {
    if (const Ref<SkillUI> screen = UIManager::instance->Show<SkillUI>(depth)) screen->showPage(skillVO);
}
void SkillUI::showPage(const PetSkill& skillVO) {
    const Item& item = ItemManager::instance->GetItem(skillVO.itemId);
    PetManager::mInf->PlaySkill(skillVO.m_Id);
    labName1->setText(item.name);
    labDesc->setText(item.description);
    spPetStoneIcon->setPicture(item.spriteName);
}
void SkillUI::OnClose() { UIManager::instance->HidePanel(Name); }

void SkillUI::describe(Description<SkillUI>& d) {
    d.child("labName1", &SkillUI::labName1).child("labDesc", &SkillUI::labDesc).child("icon", &SkillUI::spPetStoneIcon)
        .message("OnClose", &SkillUI::OnClose).message("OnClickButton", &SkillUI::OnClickButton);
}
