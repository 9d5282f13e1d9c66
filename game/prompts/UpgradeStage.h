#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class HeroView;
class Label;
class Particles;
class PetView;
class ProgressBar;
class Sprite;
class WeaponView;

// Where the upgrade prompt shows what it speaks of, one thing at a time. A figure stays, and goes on
// moving, as long as the same thing is asked for.
class UpgradeStage : public Component {
public:
    void ShowRole(HeroId hero);
    void ShowWeapon(WeaponId weapon);
    void ShowPet(PetId pet);
    void ShowSkill(int skillId);
    void ShowSchoolBus();
    void ShowNianShow(HeroId challenger);  // the holiday boss, and the life that he has left; the words beside him are the hero's
    void celebrate(bool greatly);          // what stands there has grown: by a click, or by a level
    static void describe(Description<UpgradeStage>& d);

private:
    void use(Node& container);
    Ref<Node> rlEffect, figures, rlSkill, rlSchoolBus, rlBoss, skill;
    Ref<HeroView> rlRole;
    Ref<WeaponView> rlWeapon;
    Ref<PetView> rlPet;
    Ref<Particles> sparks, stars;
    Ref<ProgressBar> bloodSprite;
    Ref<Sprite> skillIcon, speaker;
    Ref<Label> remainBlood;
    Ref<Node> shown;  // the container in use
};
