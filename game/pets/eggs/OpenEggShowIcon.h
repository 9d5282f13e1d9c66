#pragma once
#include "engine/scene/Component.h"

// One picture that the egg screen advertises.
struct IconMessages {
    std::string iconName;
    Vec2 size;
    static void describe(Description<IconMessages>& d);
};

// Shows what eggs may hold, one picture after another in random order: the pets of its layout, or other things in their
// place. Its node has the Sprite and the tweens that bring each in.
class OpenEggShowIcon : public Component {
public:
    void advertise(const std::vector<IconMessages>& others);  // none: the layout's
    void PlayIconChange();
    static void describe(Description<OpenEggShowIcon>& d);

private:
    std::vector<IconMessages> pets, iconNames;
    int startIcon = 0;  // shown next
};
