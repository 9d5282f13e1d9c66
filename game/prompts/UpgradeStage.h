#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class Label;
class Particles;
class ProgressBar;
class Sprite;
class UIRoleController;

// Where the upgrade prompt shows what it speaks of, one thing at a time. A figure stays, and goes on
// moving, as long as the same thing is asked for.
class UpgradeStage : public Component {
public:
    void ShowRole(HeroId hero);
    void ShowWeapon(WeaponId weapon);
    void ShowPet(PetId pet);
    void ShowSkill(int skillId);
    void ShowSchoolBus();
    void ShowNianShow();           // the holiday boss, and the life that he has left
    void celebrate(bool greatly);  // what stands there has grown: by a click, or by a level
    static void describe(Description<UpgradeStage>& d);

private:
    bool use(Node& container, int id);  // true: it showed something else, and is empty of figures made for that
    Ref<Node> rlEffect, figures, rlRole, rlWeapon, rlPet, rlSkill, rlSchoolBus, rlBoss, pet, skill;
    Ref<Particles> sparks, stars;
    Ref<ProgressBar> bloodSprite;
    Ref<Sprite> skillIcon;
    Ref<Label> remainBlood;
    Ref<Node> shown, made;  // the container in use; the figure that the model store made for it
    Ref<UIRoleController> controller;
    int shownId = 0;
};
