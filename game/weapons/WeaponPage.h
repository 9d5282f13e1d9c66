#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
class Button;
class GrowthColumns;
class Label;
class PipRow;
class PriceFace;
class PriceTag;
class ProgressBar;
class Sprite;
struct WeaponProperty;
class WeaponView;

// The first page of the weapon screen: the weapon on its stand, the cards of it and its successor, its values before
// and after the next level, the skills, and the buttons with their prices. It only shows; WeaponPropertyPanel decides.
class WeaponPage : public Component {
public:
    struct State {
        HeroId hero;
        WeaponId weapon;
        WeaponUpgradeStep step, secondStep;  // the second is that of the next weapon, in its preview
        bool enchanting = false;             // the enchant page lies over it and takes the place of its lower half
    };
    void show(const State& state);
    void showPrices();  // again, of what it shows
    void ShowWeapon(WeaponId weapon, bool show);
    void celebrate();  // the weapon has just been improved
    void destroyModels();

    // For the enchant page, which shares these parts.
    void showCards(bool shown);
    void setNote(std::string_view text);
    bool hasModel() const;

    static void describe(Description<WeaponPage>& d);

private:
    WeaponId subject() const;  // the weapon, or in a preview its successor
    void showParts(WeaponUpgradeStep items);
    void setWeaponInfo(WeaponId weapon);
    void setButton(std::string_view words, int priceId, bool enabled = true);
    void setLevelProperty(WeaponId weapon);
    void setOneKey();
    void setLevelInfo(WeaponId weapon);
    void describeWeapon(const WeaponProperty& weapon);  // its story, and its values at its level
    void RefreshSkillInfo();

    State state{};
    int levelBefore = 0;  // that the stars showed before the last change, or 0 if that was another weapon
    Ref<WeaponView> view;
    Ref<Node> mWeapon1, mWeapon2, advanceButton, btnPreWeapon, btnUpgrade, upgradeInfo, skills, btnDownloadModel, jolt;
    Ref<Button> objBtnUpgrade, btnOneKeyUpgrade;
    Ref<Label> labName, labNote, labValues, labOneKey, labProress;
    Ref<GrowthColumns> growth;
    Ref<Sprite> note;
    Ref<PriceFace> price;
    Ref<PriceTag> videoPrice, iosVideoPrice;
    Ref<PipRow> spLevels;
    Ref<ProgressBar> progress;
    Ref<Sprite> levelSprite, FragmentImg;
};
