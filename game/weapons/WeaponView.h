#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class Sprite;

// Shows one weapon at a time on a screen (screens/kit/weapon_view): it floats around the node, about 400 units
// long, with the light of its finished enchant stages. Each model is made once and kept. A weapon that
// isn't on this device is shown as its icon.
class WeaponView : public Component {
public:
    void show(WeaponId weapon);
    void SetEnchantShow(WeaponId weapon);  // lights the stages that the player has completed for that weapon
    void showEnchantment(int stage);       // lights the stages up to this one, whatever the player has; -1: none
    void hide();
    void placeModel(Vec3 place);               // moves the shown model from its usual place
    void clear();                              // destroys all models
    static void DestroyObjects(Node& parent);  // all its children
    WeaponId weapon() const { return shown.weapon; }
    bool hasModel() const { return bool(shown.model); }

    static void describe(Description<WeaponView>& d);

private:
    struct Entry {
        WeaponId weapon;
        Ref<Node> model;
    };
    Ref<Node> modelOf(WeaponId weapon);

    std::vector<Entry> made;
    Entry shown;
    Ref<Node> models, auras;
    Ref<Sprite> icon;
};
