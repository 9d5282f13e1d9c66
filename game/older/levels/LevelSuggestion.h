#pragma once
#include "engine/scene/Component.h"
#include "game/level_map/rules/Receive_Data_structure.h"
#include <optional>

class Button;
class Label;
class Sprite;
struct ItemUpgradeEvent;

// The block of an older level screen that suggests what to improve. It follows upgrades by itself.
class LevelSuggestion : public Component {
public:
    enum About { Anything = -1, FirstWeapon, Weapon, Hero };  // as the connector numbers them

    const Receive_Data_structure& choose(About about);
    void clear() { Datas.reset(); }
    void offerUnlock(bool unlocked);  // its button unlocks the level instead

    void created() override;
    static void describe(Description<LevelSuggestion>& d);

private:
    void draw();
    void OnItemUpdateChange(ItemUpgradeEvent& event);

    std::optional<Receive_Data_structure> Datas;
    Ref<Button> AnotherBtn;
    Ref<Label> description, percent, needUpdateLevel;
    Ref<Sprite> SpriteObj;
    Ref<Node> ModelObj;
};
