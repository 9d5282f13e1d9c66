#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;
struct PetSkill;

// Tells what a pet's skill does.
class SkillUI : public Component {
public:
    static constexpr const char* Name = "SkillUI";
    static Ref<SkillUI> instance;

    static void Show(const PetSkill& skillVO, int depth);
    void showPage(const PetSkill& skillVO);        // and the skill is heard
    void OnClose();
    void OnClickButton() { OnClose(); }
    void created() override { instance = this; }
    static void describe(Description<SkillUI>& d);
private:
    Ref<Label> labName1, labDesc;
    Ref<Sprite> spPetStoneIcon;
};
