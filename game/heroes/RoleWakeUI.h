#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
class Button;
class Label;
class PriceFace;
class PriceTag;
class Sprite;

// What the wake dialog says of one hero's wings.
struct UIWingIntroduce {
    std::string wingName, describeText;
    static void describe(Description<UIWingIntroduce>& d);
};

// Introduces the wings that a hero gets by waking, and offers the hero screen's next step towards them or with them.
class RoleWakeUI : public GameScreen<RoleWakeUI> {
public:
    static constexpr const char* Name = "RoleWakeUI";

    static void Show(HeroId hero);
    void Initalization(HeroId hero);
    void RefreshPage(int level);
    void OnClickWakeUp();

    void refresh() override;
    static void describe(Description<RoleWakeUI>& d);

private:
    void showWing();
    void showWords(const char* words, bool enabled);

    std::vector<UIWingIntroduce> wings;  // by hero
    HeroId curRoleId;
    Ref<Node> wing, wakeUp, levelUp;
    Ref<Sprite> wingPicture;
    Ref<Label> nameLabel, descLabel, buttonLabel;
    Ref<Button> wakeButton;
    Ref<PriceFace> price;
    Ref<PriceTag> superPrice;
};
