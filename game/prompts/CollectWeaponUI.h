#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
class Label;
class WeaponView;
struct ItemUpgradeEvent;
struct WeaponTopUpEvent;

// Offers the weapon that the hero found in a run and doesn't own. The result of the run follows when it closes.
class CollectWeaponUI : public GameScreen<CollectWeaponUI> {
public:
    static constexpr const char* Name = "CollectWeaponUI";

    static void Show(WeaponId weapon);
    void OnBuy() { dealBuy(false); }
    void OnClose() override;

    void setUp() override;
    void enabled() override;
    void refresh() override;  // the price
    static void describe(Description<CollectWeaponUI>& d);

private:
    void ShowPage(WeaponId weapon);
    void dealBuy(bool force);
    void OnUpgradeListener(ItemUpgradeEvent& event);
    void OnTopUp(WeaponTopUpEvent& event);

    WeaponId noteWeaponId;
    Ref<Label> labName, labRate, labPromise, labPayAnnotate;
    Ref<WeaponView> rlModelContainer;
    Ref<Node> spfinger;
};
