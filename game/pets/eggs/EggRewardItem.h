#pragma once
#include "engine/scene/Component.h"
#include "game/core/ItemManager.h"
class Label;
class NimAnimation;
class NimSlideScaleAnima;
class Particles;
class Sprite;

// A reward that flies out of an egg or a chest to its place (screens/pets/parts/egg_reward_item, 124 units square).
// It glows in the colour of its quality; one of level 1 or more also bursts and keeps shining.
//
//     slot->BindData(item);
//     slot->anima->callback.add(this, &EggRewardUI::onAnimaEvent);    // (anima, true, true) when it has landed
//     slot->ShowAnima(chest, place, 900, 5000, 0.05f);
class EggRewardItem : public Component {
public:
    static constexpr const char* TEMPLATE = "screens/pets/parts/egg_reward_item";
    Ref<NimSlideScaleAnima> anima;

    void BindData(const ItemStack& item);      // fills it in, and hides it until it flies
    void setPicture(std::string_view sprite);  // in place of the item's own
    void ShowAnima(Vec3 from, Vec3 to, float speed, float accelerate, float delay);
    void onAnimaEvent(NimAnimation& target, bool intro, bool finish);
    static Colour colourOf(int itemId);  // by its quality

    void created() override;
    static void describe(Description<EggRewardItem>& d);

private:
    Ref<Sprite> spBg, spLogo, glow;
    Ref<Label> labNum, labName;
    Ref<Particles> effect1, effect2;
    Ref<Node> effect3;
    ItemStack item;
};
