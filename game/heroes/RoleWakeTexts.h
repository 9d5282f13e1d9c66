#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class Label;

// What waking brings a hero: his wings, and the three texts about them (screens/heroes/parts/wake_texts).
class RoleWakeTexts : public Component {
public:
    void show(HeroId hero);
    static void describe(Description<RoleWakeTexts>& d);

private:
    Ref<Label> skillText, powerText, additionText;
};
