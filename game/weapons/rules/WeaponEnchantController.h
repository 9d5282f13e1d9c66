#pragma once
#include "engine/scene/Component.h"

// Shows on a weapon's model how far it is enchanted.
class WeaponEnchantController : public Component {
public:
    std::vector<Ref<Node>> EffectList;   // by stage
    Ref<Node> glint;                     // the shine of a plain weapon
    void SetEnchantShow(int showindex);  // the effects up to this stage, from 0; −1: none
    int GetIndex() const { return curIndex; }
    static void describe(Description<WeaponEnchantController>& d);

private:
    int curIndex = -1;
};
