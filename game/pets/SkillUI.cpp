#include "game/pets/SkillUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetManager.h"

void SkillUI::Show(const PetSkill& skillVO, int depth) {
    if (const Ref<SkillUI> screen = open(depth))
        screen->showPage(skillVO);
}
void SkillUI::showPage(const PetSkill& skillVO) {
    const Item& item = ItemManager::instance->GetItem(skillVO.itemId);
    PetManager::mInf->PlaySkill(skillVO.m_Id);
    labName1->setText(item.name);
    labName2->setText(item.name);
    lblBtnText->setText("确 定");
    labDesc->setText(item.description);
    spPetStoneIcon->setPicture(item.spriteName);
}
void SkillUI::OnClose() { hide(); }

void SkillUI::describe(Description<SkillUI>& d) {
    CHILDREN(d, labName2, labDesc);
    d.child("btnSeen", &SkillUI::lblBtnText);
    d.child("window/ribbon/labTitle", &SkillUI::labName1);
    d.child("icon", &SkillUI::spPetStoneIcon);
    MESSAGES(d, OnClickButton);
}
