#pragma once
#include "game/core/Callback.h"
#include "game/core/PayConfigItem.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/ui/GameScreen.h"
class EggRewardItem;
class NimAnimation;
class Particles;
class PriceTag;
class RewardPanelConfig;

// Reveals what an egg held; the items have been granted before it opens. One item gets a card, a pack flies out piece by
// piece. Then it shows how near the player is to the pet or weapon that he wants, and closing it exchanges a full set of
// fragments for the pet. It may be closed at any moment.
class EggRewardUI : public GameScreen<EggRewardUI> {
public:
    static constexpr const char* Name = "EggRewardUI";
    static constexpr int FIRST_TIP = 5;
    int numInTip = FIRST_TIP;  // rises with each normal egg that is opened from here; whoever starts a new series sets it back
    bool isChannelActivity = false;

    // `itemId`, `fragmentId` and `count` are those of the OpenEggParam; the callback comes on closing, after a weapon's egg.
    static void Show(OpenEggFrom from, Row<PayConfigItem> config, const std::vector<ItemStack>& items, int itemId, int fragmentId, int count,
                     Vec3 center, const CallBack_Void& callBack, bool isFree, bool isFromChannelActivity);
    void ShowPage(OpenEggFrom from, Row<PayConfigItem> config, const std::vector<ItemStack>& items, int itemId, int fragmentId, int count,
                  Vec3 center);
    void ShowEggReward(const std::vector<ItemStack>& items, int itemId, int fragmentId, int count);
    void Reset(bool isOne);

    // The steps of the reveal
    void StartAnima();
    void showOneTween();
    void ShowOneFinish();
    void CompleteDelegate();
    void onAnimaEvent(NimAnimation& target, bool intro, bool finish);
    void PlayAfterTweenOver();
    void PlayGetReward();

    void OnNormalEgg();
    void OnAdvancedEgg();
    void OpenQiJiGate();
    void ReTry();  // the same egg again
    void OnClose() override;
    void HideReward();
    void OnEnd();  // the exchange

    void setUp() override;
    void refresh() override { showPrices(); }
    void disabled() override { cancelReveal(); }
    static void describe(Description<EggRewardUI>& d);

private:
    void showPrices();
    void bindSlots();
    void decideExchange(int count);
    void flyNext();
    static void playPrize(const ItemStack& prize);
    Vec3 placeOf(std::size_t slot) const;
    bool broughtWeapon() const;
    void presentWeapon();
    void cancelReveal();
    bool isForWeapon() const { return from == OpenEggFrom::Weapon_Page; }

    Ref<RewardPanelConfig> mRewardPanel;
    Ref<PriceTag> retryPrice, onePrice, rlRetryPriceLay1;
    Ref<Node> rlReward, rewardContainer, eggHolder, spfinger, superEgg, btnRetry;
    Ref<Particles> shell;
    float startSpeed = 100, startAccelerate = 200;
    std::vector<Ref<EggRewardItem>> scripts;  // the slots; a draw uses the first ones

    OpenEggFrom from = OpenEggFrom::Normal;
    int payConfigId = 0;  // what the egg has cost
    std::vector<ItemStack> items;
    Vec3 center;
    std::size_t nextId = 0;  // the slot that flies next
    int itemId = 0, fragmentId = 0, fragmentNum = 0, numOfNeed = 0;
    bool isGetBeforePay = false, isFree = false, closeAfterAnima = false;
    CallBack_Void callBack;
};
