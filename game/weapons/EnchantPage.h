#pragma once
#include "engine/scene/Component.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include <optional>
class Button;
class Effect;
class Label;
class Sprite;
class WeaponPage;
class WeaponView;

// The second page of the weapon screen. Each touch spends fragments and fills the bar of the current stage by a
// random amount; a full stage lights the weapon. The value is stored before the bar moves, so leaving loses nothing.
class EnchantPage : public Component {
public:
    static bool exists(WeaponId weapon);  // it can be enchanted
    void show(WeaponId weapon);
    void HideEnchantPage();
    bool isShown() const { return isShowEnchantPage; }
    void adviseDownload() const;  // a tip, if the weapon has no model to show its light on
    void destroyModels();
    // Where a weapon's model stands on a preview card, so that weapons of all lengths lie in its middle.
    static Vec3 GetWeaponEnchantPreViewPosition(std::string_view modelName);

    void RefreshEnchantValues();
    void RefreshEnchantTopInfo();
    void RefreshEnchantBottom();
    void RefreshEnchantButton();
    int GetCostFragmentNum() const;

    void showPrices();  // again, once no bar is on its way
    void OnClickEnchant();
    void OnClickSuperEnchant();
    void OnEnchantLockClick();
    void DoAddEnchantValue(int addValue);

    void disabled() override { fill.reset(); }
    void animationStep(float dt) override;
    static void describe(Description<EnchantPage>& d);

private:
    // The bar of one stage on its way to the stored value.
    struct Fill {
        int stage;
        float start, target;
        bool completes;
        float brake = 0.01f;  // bars a second; it grows with each frame
        float shakeLeft = 0;  // seconds; above 0 once a full bar has arrived
    };
    Node& stageOf(int index) const;
    void showPreview(WeaponView& card, WeaponId weapon) const;
    void showBar(int stage, float share, int value);
    void moveBar(float dt);
    void finishFill();
    void refresh();

    float AddLevelValue = 25;           // the most that one touch adds
    float enchantPreModelScale = 0.5f;  // of the previews, against the weapon on the page
    bool isShowEnchantPage = false;
    std::optional<WeaponEnchantInfo> curEnchantInfo;
    std::optional<Fill> fill;

    Ref<WeaponPage> page;
    Ref<WeaponView> view, curEnchantModel, nextEnchantModel;
    Ref<Effect> upgradeEffect;
    Ref<Node> LevelValuesObj, btnEnchant;
    Ref<Button> superEnchantBtn;
    Ref<Label> curNumLabel, needNumLabel, superLabel, BtnLabel;
    Ref<Sprite> FragmentSprite;
};
