#pragma once
#include "engine/scene/Component.h"

// Marks a collectable as a mystery box. Its MysteryBoxTrigger does the picking up.
class MysteryBox : public Component {
public:
    bool haveEquip = false;

    static void describe(Description<MysteryBox>& d);
};
