#pragma once
#include "game/ui/GameScreen.h"
class Button;
class Label;
class Sprite;
struct PetSkill;

// Tells what a pet's skill does.
class SkillUI : public GameScreen<SkillUI> {
public:
    static constexpr const char* Name = "SkillUI";

    static void Show(const PetSkill& skillVO, int depth);
    void showPage(const PetSkill& skillVO);  // with the skill's sound
    void OnClose() override;
    void OnClickButton() { OnClose(); }
    static void describe(Description<SkillUI>& d);

private:
    Ref<Label> labName1, labName2, labDesc;
    Ref<Button> lblBtnText;
    Ref<Sprite> spPetStoneIcon;
};
