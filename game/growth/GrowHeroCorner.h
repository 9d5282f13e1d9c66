#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class HeroView;
class Label;
class PriceTag;
class RoleWakeTexts;
class Sprite;

// The hero on the training screen, with the button that wakes him or raises him to his top level. Waking has a view of
// its own, for which the rows leave and the hero comes to the middle.
class GrowHeroCorner : public Component {
public:
    HeroId hero() const { return mCurSelectRoleId; }
    bool isShowWakeUp() const { return waking; }
    void ShowRoleModel();
    void RefreshLeftButton();
    void showPrices();                // on its button and in the wake view
    void enableButton(bool enabled);  // the same one
    void ShowSuperWakeUp();
    void HideSuperWakeUp();
    void OnClickLeftButton();
    void OneKeyWakeUp();
    void dealOneKeyUpgrade();

    static void describe(Description<GrowHeroCorner>& d);

private:
    void showWakeView(bool shown);
    void turnHero();
    int level() const;

    HeroId mCurSelectRoleId;
    bool waking = false;
    Ref<HeroView> view;
    Ref<RoleWakeTexts> wakeTexts;
    Ref<Sprite> spRoleLogo;
    Ref<Node> roleModelContainer, RoleShowObject, wakeContent, LeftButtonObj;
    Ref<Label> LeftBtnLabel, wakeLabel, labSuperWakeupPayAnnotate;
    Ref<PriceTag> wakePrice;
};
