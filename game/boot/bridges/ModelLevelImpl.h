#pragma once
#include "game/boot/bridges/UpgradeSuggestion.h"
#include "game/core/Callback.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"

// Answers the level map and the seasonal activities with the screens and the running game. It is
// registered for as long as it lives. What costs something is in LevelOffers.
class ModelLevelImpl : public ModelLevel_Game_UI_Connector {
public:
    ModelLevelImpl();

    void PlayChiristmasActivitySound(EActivityVoiceType eType, bool play) override;
    void PlayAnimEffect(int index) override;
    void PlayResultMusic(bool isSuccess, bool stop) override;
    void PlayNoteMusic(int noteType) override;
    void PlayButtonTip() override;
    void PlayOpenNewLevel() override;

    float GetQuenthHelpPrice(int nType) override;
    void resetPetSKillIconOnly() override;
    void PlayQuenthHelpBtnBack_() override;
    int GetCurBossTouchAttack(int ntype) override;
    const char* GetQuenthHelpRoleSpriteAtlas() override;
    std::string GetQuenthHelpRoleSpriteName() override;
    void BuyCrystalStone(const NewYearPurchaseMessage& packMsg, const CallBack_Void& call) override;

    int GetCurRoleID() override;
    std::string GetCurRoleWeaponName() override;
    int GetCurRoleWeaponID() override;
    void ActivePet(int petID) override;
    bool IsWeaponEnchantable() override;
    bool isWeaponOneKeyUpgradable() override;
    bool isPetOneKeyUpgradable() override;
    void BuyCurRoleWeapon(const CallBack_Void_B& call) override;
    void EnchantCurRoleWeapon(const CallBack_Void_B& call) override;
    void OneKeyUpgradeWeapon(const CallBack_Void& call) override;
    void OneKeyUpgradePet(const CallBack_Void& call) override;
    void WakeCurRole(const CallBack_Void& call) override;
    void OneKeyUpgradeRole(const CallBack_Void& call) override;
    int getLevels(int itemID) override;
    bool isRoleWeaponMax(int itemId) override;
    bool CheckWeaponInfo(int weaponId) override;
    int getRoleFirstWeaponId(int roleId) override;
    int getRolePet(int roleId) override;

    void GameLevelDescPlay(bool endless) override;
    void ReStartGame() override;
    void NextLevel() override;
    void GameLevelOnBack() override;
    void OnLevelResult(bool success) override;
    void PauseGame(bool isPause) override;
    bool PlayModelLevelStory() override;
    int GetRealCoin(int coin) override;
    static void clearHollinSave();  // forgets the partner edition's schedule of drops

    void OnToolsAdd(ItemID::Id item, int costValue, const CallBack_Void& callback, int pos) override;
    void OnToolsAdd2() override { OnToolsAdd1(); }
    void OnToolsAdd1() override;
    int payForStars(const CallBack_Void_BII& callback, int pos) override;
    void BuyPhysic(const CallBack_Void& callback, int pos) override { OnToolsAdd(ItemID::Diamond, 0, callback, pos); }
    void TryShowPaymentNote(const Ref<Label>& lab, float price) override;

    Receive_Data_structure GetCurLevelShowIndex(int type) override { return suggestion.choose(type); }
    void ClickForAccept_Intensify_Update(const std::string& fromPanel, bool isGuidUpgrade) override { suggestion.follow(fromPanel, isGuidUpgrade); }
    void OnBack() { suggestion.OnBack(); }

    void resetPrevData() override;
    float GetTrainExpRationCur() override;
    float GetTrainExpRationAdd() override;
    int GetTrainLevelCur() override;
    int GetTrainLevelAdd() override;
    int GetTrainCanUpgradeNum() override;
    int GetOwnCupNum() override;
    bool NeedChangeSummonToUnLock() override;
    void SetNeedFlyStarNum(int needFlyStarNum) override;
    int GetNeedFlyStarNum() override;

    void EnterPVE() override;
    Ref<Node> AddItemModel(const Item& item, Node& parent) override;
    void ShowPage(int pageType, bool guid, const CallBack_Void& callback, const PageTopic& param) override;
    void showNoticeUIWithSingleButton(const CallBack_Void_B& callback, const std::string& message, const std::string& confirm,
                                      const std::string& cancel, bool singleButton, int) override;
    void ShowWeaponUIFromGasStation(const std::string& fromName, const CallBack_Void& callBack) override;
    void showWeaponUI(int type) override;
    void ShowRoleLevelUpUI(const std::string& name, const CallBack_Void& onClose) override;
    void ShowChannelActivityUI() override;
    void ShowTrainUI(bool isFromInGame) override;
    void ShowPrizeCupUI() override;
    void ShowComplainUI() override;
    void OpenWeaponEnchantUI() override;
    void TryOpenDoubleGiftBoxUI() override;

    void PlayVideo(int pos, int, int, const CallBack_Void& callBack) override;
    bool GetIsIos() override;
    bool GetIsCanShowAd() override;
    void PlayAndroidVideo(int pos, int, int, const CallBack_Void_B& callBack) override;
    bool IsCanPlayAndroidVideo() override;

private:
    UpgradeSuggestion suggestion;
};
