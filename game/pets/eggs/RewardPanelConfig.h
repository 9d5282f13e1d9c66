#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
struct ItemStack;
class Label;
class Skeleton2D;
class Sprite;
class Tween;

// The panels of EggRewardUI beside the flying items: the single reward, the pet or weapon that the player works towards,
// and the one that says it was obtained. It only shows; EggRewardUI decides.
class RewardPanelConfig : public Component {
public:
    void Reset(bool isOne);
    void showButtons(bool shown);  // those below a whole pack
    void hideButtons();            // all that draw again, until the prize is shown

    void startOne(const ItemStack& item, int numInTip);  // the egg trembles and bursts
    void ShowOneTween(const ItemStack& item);            // its card
    void finishOne();                                    // the report and its buttons
    void resetMagic();

    void PlayPetTween(PetId pet, int numOfNeed);
    void PlayWeaponTween(HeroId hero);
    void showObtained(const std::string& name);

    void created() override;
    static void describe(Description<RewardPanelConfig>& d);

private:
    void showAdvancePanel(const std::string& message);

    Ref<Tween> advancePanel, item_one, magicTween;
    Ref<Label> advanceMessage, petName, numberInReport, numberInTip, labNum, labOneName;
    Ref<Sprite> petSprite, spLogo, oneRays;
    Ref<Node> getRewardResultPanel, oneRewardPanel, report, TipObj, weaponContainer, btnRetry, btnAdvanced;
    Ref<Skeleton2D> mSkillAnima, petSkeAnim;
    std::vector<Ref<Node>> hiddenInGet;  // the items, then the buttons
};
