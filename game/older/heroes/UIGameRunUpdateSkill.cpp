#include "game/older/heroes/UIGameRunUpdateSkill.h"
#include "engine/scene/Description.h"

void UIGameRunUpdateSkill::describe(Description<UIGameRunUpdateSkill>& d) {
    d.message("onClose", &UIGameRunUpdateSkill::OnClose)
        .message("onSkillupdate", &UIGameRunUpdateSkill::updateSkillToNext)
        .message("onSkillTop", &UIGameRunUpdateSkill::updateSkillToTop);
}
