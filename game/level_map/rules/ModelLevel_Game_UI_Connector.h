#pragma once
#include "engine/scene/Ref.h"
#include "game/core/Callback.h"
#include "game/core/ItemID.h"
#include "game/level_map/rules/Receive_Data_structure.h"

class Item;
class Label;
class Node;
struct NewYearPurchaseMessage;
enum class EActivityVoiceType;

// What a page is opened for: an item, a text for its button, or nothing.
struct PageTopic {
    int itemId = -1;
    std::string text;
    PageTopic() = default;
    PageTopic(int item) : itemId(item) {}
    PageTopic(const char* text) : text(text) {}
    PageTopic(std::string text) : text(std::move(text)) {}
};

// What the level map and the seasonal activities ask of the screens and of the running game. They reach
// it through ModelLevel_Interface::getInterface(). The defaults here do nothing and sell nothing.
//
// `pos` is the number of a place in the spending log: 71 energy and tools, 72 unlocking a level.
class ModelLevel_Game_UI_Connector {
public:
    // The pages of ShowPage
    enum Page {
        WeaponPage = 1,
        HeroUpgradePage,
        BuyWeaponNote,
        HeroNote,
        WeaponNote,
        AnyNoteAtStart,
        AnyNoteAtRestart,
        PetNote  // "any": the text names its button
    };
    ModelLevel_Game_UI_Connector() = default;
    ModelLevel_Game_UI_Connector(const ModelLevel_Game_UI_Connector&) = delete;
    virtual ~ModelLevel_Game_UI_Connector();  // unregisters it

    // Sounds
    virtual void PlayChiristmasActivitySound(EActivityVoiceType, bool /*play*/) {}
    virtual void PlayAnimEffect(int /*index*/) {}  // a voice of the holiday boss
    virtual void PlayResultMusic(bool /*isSuccess*/, bool /*stop*/) {}
    virtual void PlayNoteMusic(int /*noteType*/) {}
    virtual void PlayButtonTip() {}
    virtual void PlayOpenNewLevel() {}

    // The holiday boss and the help against it
    virtual float GetQuenthHelpPrice(int /*nType*/) { return 0; }
    virtual void resetPetSKillIconOnly() {}
    virtual void PlayQuenthHelpBtnBack_() {}
    virtual int GetCurBossTouchAttack(int /*ntype*/) { return 0; }     // of a BossAttackType
    virtual const char* GetQuenthHelpRoleSpriteAtlas() { return ""; }  // the atlas's name; empty: any
    virtual std::string GetQuenthHelpRoleSpriteName() { return "enter_hero6_icon"; }
    virtual void BuyCrystalStone(const NewYearPurchaseMessage&, const CallBack_Void&) {}

    // The hero of the run, else the one chosen in the menus
    virtual int GetCurRoleID() { return ItemID::Role1; }
    virtual std::string GetCurRoleWeaponName() { return ""; }
    virtual int GetCurRoleWeaponID() { return -1; }
    virtual void ActivePet(int /*petID*/) {}
    virtual bool IsWeaponEnchantable() { return false; }
    virtual bool isWeaponOneKeyUpgradable() { return false; }
    virtual bool isPetOneKeyUpgradable() { return false; }
    virtual void BuyCurRoleWeapon(const CallBack_Void_B&) {}
    virtual void EnchantCurRoleWeapon(const CallBack_Void_B&) {}
    virtual void OneKeyUpgradeWeapon(const CallBack_Void&) {}
    virtual void OneKeyUpgradePet(const CallBack_Void&) {}
    virtual void WakeCurRole(const CallBack_Void&) {}
    virtual void OneKeyUpgradeRole(const CallBack_Void&) {}
    virtual int getLevels(int /*itemID*/) { return -1; }            // of a weapon and those before it; 0: not owned
    virtual bool isRoleWeaponMax(int /*itemId*/) { return false; }  // nothing in its chain can be upgraded
    virtual bool CheckWeaponInfo(int /*weaponId*/) { return false; }
    virtual int getRoleFirstWeaponId(int /*roleId*/) { return -1; }
    virtual int getRolePet(int /*roleId*/) { return -1; }

    // A run
    virtual void GameLevelDescPlay(bool /*endless*/) {}  // starts RunChoice::current()
    virtual void ReStartGame() {}
    virtual void NextLevel() {}        // back to the map, to go on there
    virtual void GameLevelOnBack() {}  // leaves the map
    virtual bool IsGameWin() { return false; }
    virtual void OnLevelResult(bool /*success*/) {}  // keeps its score and what was collected
    virtual void PauseGame(bool /*isPause*/) {}
    virtual int GetRealCoin(int coin) { return coin; }    // with the bonuses of the run
    virtual bool PlayModelLevelStory() { return false; }  // true: the map's story began

    // Purchases. The callback comes only after a sale, unless it takes the answer.
    virtual void OnToolsAdd(ItemID::Id, int /*costValue*/, const CallBack_Void&, int /*pos*/) {}  // tops up
    virtual void OnToolsAdd2() {}                                                                 // the shop, as the next one
    virtual void OnToolsAdd1() {}
    virtual int payForStars(const CallBack_Void_BII&, int /*pos*/) { return 1; }
    virtual void BuyPhysic(const CallBack_Void&, int /*pos*/) {}
    virtual void TryShowPaymentNote(const Ref<Label>&, float /*price*/) {}

    // What could be upgraded
    virtual Receive_Data_structure GetCurLevelShowIndex(int /*type*/) { return {}; }
    virtual void ClickForAccept_Intensify_Update(const std::string& /*fromPanel*/, bool /*isGuidUpgrade*/) {}  // does what that suggested

    // The growth line, and how far it has come since resetPrevData
    virtual void resetPrevData() {}
    virtual float GetTrainExpRationCur() { return 0; }
    virtual float GetTrainExpRationAdd() { return 0; }
    virtual int GetTrainLevelCur() { return 0; }
    virtual int GetTrainLevelAdd() { return 0; }
    virtual int GetTrainCanUpgradeNum() { return 0; }
    virtual int GetOwnCupNum() { return 0; }  // −1: all of them
    virtual bool NeedChangeSummonToUnLock() { return true; }
    virtual void SetNeedFlyStarNum(int) {}  // stars that fly to the training button
    virtual int GetNeedFlyStarNum() { return 0; }

    // Other screens
    virtual void EnterPVE() {}
    virtual Ref<Node> AddItemModel(const Item&, Node& /*parent*/) { return {}; }  // a hero or weapon to be shown
    virtual void ShowPage(int /*page*/, bool /*guid*/, const CallBack_Void&, const PageTopic&) {}
    virtual void showNoticeUIWithSingleButton(const CallBack_Void_B&, const std::string& /*message*/, const std::string& /*confirm*/,
                                              const std::string& /*cancel*/, bool /*singleButton*/, int /*notUsed*/) {}
    virtual void ShowWeaponUIFromGasStation(const std::string& /*fromName*/, const CallBack_Void&) {}
    virtual void showWeaponUI(int /*type*/) {}
    virtual void ShowRoleLevelUpUI(const std::string& /*name*/, const CallBack_Void& /*onClose*/) {}
    virtual void ShowChannelActivityUI() {}
    virtual void ShowTrainUI(bool /*isFromInGame*/) {}
    virtual void ShowPrizeCupUI() {}
    virtual void ShowComplainUI() {}
    virtual void OpenWeaponEnchantUI() {}
    virtual void TryOpenDoubleGiftBoxUI() {}

    // Rewarded videos
    virtual bool GetIsIos() { return false; }
    virtual void PlayVideo(int /*pos*/, int /*itemId*/, int /*count*/, const CallBack_Void&) {}
    virtual bool GetIsCanShowAd() { return false; }
    virtual void PlayAndroidVideo(int /*pos*/, int /*itemId*/, int /*count*/, const CallBack_Void_B&) {}
    virtual bool IsCanPlayAndroidVideo() { return false; }
};
