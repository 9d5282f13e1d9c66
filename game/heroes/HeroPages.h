#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include <map>
class Button;
class GrowthColumns;
class Label;
class PriceFace;
class PriceTag;
class RolePropertyUI;
class RoleWakeTexts;
class Sprite;
class Tween;
struct PayConfigItem;

// Fills the pages of the hero screen and brings their parts in and out. It only shows; RolePropertyPanel decides.
class HeroPages : public Component {
public:
    enum class Guide { None, Free, Done };  // of a forced upgrade: its free level is still to be taken, or was

    void RefreshRoleProperty(HeroId hero, bool canGoStart);  // the normal page
    void RefreshRole5Property(HeroId hero);                  // the page that calls the fifth hero
    void RefreshUpgradeInfo(HeroId hero, Guide guide);
    void RefreshWakeupInfo(HeroId hero, bool superWake);
    void ShowExtra();  // the pack of all heroes, in place of any hero
    void ShowNormal();
    void RefreshPack();
    void showMaxedRate(HeroId hero);
    static std::string gainsOf(HeroId hero, int level);  // a line for each value that rose with that level

    static void describe(Description<HeroPages>& d);

private:
    enum ObjectId { LEFT = 1, RIGHT = 2, INFO = 4, UPGRADE = 8, BUTTONS = 16, Center = 32, Arrow = 64, Wake = 128 };
    void showParts(unsigned shown);
    void showName(HeroId hero);
    void showMainButton(bool owned);
    void showOwnedButtons(int level);
    void showUnlockButton(HeroId hero);
    void showUpgradePrice(Row<PayConfigItem> price, int level, Guide guide);
    void showOneKey(HeroId hero, int level);
    void showWordsOnly(const char* words, bool canUpgrade, bool canOneKey);

    Ref<Node> rlLeft, rlRight, rlInfo, rlUpgrade, rlButton, rlRoleFlags, rlArrow, wakeContent, platform, wakeUpIcon, normalPage, extraPage;
    Ref<Node> rlPetFlag, btnUpgrade, rlNums, btnUnlock, btnCallRole, levelup, btnStartGame, startEffect, wakeup, superWakeup, lockSign, btnArena;
    Ref<Label> labName, labDesc, labUpgrade, labNums, wakeLabel, labPriceInMoney, labUnlockPayAnnotate, labCall;
    Ref<Label> labUpgradeTitle, onekeyLabel, labSuperWakeup, labSuperWakeupPayAnnotate, buyLabel, labGiftPayAnnotate, labRate;
    Ref<Sprite> spFloag, spRoleLogo, spPetLogo, spWeaponLogo, spWing, halo, descGlass;
    Ref<Button> btnLevelUp, btnQuickUpgrade;
    Ref<PriceFace> unlockPrice, levelPrice, wakePrice;
    Ref<PriceTag> quickPrice, superWakePrice;
    Ref<RolePropertyUI> property, propertyBefore, propertyAfter;
    Ref<GrowthColumns> growth;
    Ref<RoleWakeTexts> wakeTexts;
    Ref<Tween> m_tweenerPackage;
    std::vector<Colour> haloColours;   // by hero, over and over
    std::map<HeroId, int> maxedRates;  // the share of all players who are said to have him at the top level
};
