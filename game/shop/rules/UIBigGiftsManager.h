#pragma once
#include "game/core/Ids.h"
#include "game/shop/rules/BigGiftsLevelConfig.h"
#include "game/shop/rules/BigGiftsOtherConfig.h"

// Where the warrior gift is offered.
enum class BigGiftsShowPostion { None, AfterFreshMan, EnterChooseLevel, GameOver, AfterLevel, SelectModelUI, RoleChooseUI };
// For how long a position offers it: never, until the player pays money, or the same from the second day on.
enum class BigGiftShowType { GiftClose = 1, GiftOpen_TilPay, GiftOpen_TilNextDayPay };
enum class BigGiftsType { FreshMan, Warrior };

// What the server allows at one position, and how much of that is used up today.
struct BigGiftCtrlVO {
    BigGiftsShowPostion ePos = BigGiftsShowPostion::None;
    BigGiftShowType eType = BigGiftShowType::GiftClose;
    int nCountMax = 2, nCountHas = 0;
};

// Holds the contents of the gift packs and decides where the warrior gift may be pushed. UIBigGifts::push does a whole push.
//
// The warrior gift is sold once. The discounts of the hero, weapon, pet, egg and VIP screens count as that sale,
// so after any of them no other is offered, and one that runs ends when the gift itself is sold.
class UIBigGiftsManager : public Current<UIBigGiftsManager> {
public:
    static constexpr const char* FRESH_MAN_KEY = "BigGifts.FreshMan";  // saved: 1 once the starter gift was taken

    static void noteBalloon(bool found);  // in this run
    static bool foundBalloon();

    bool NeedShowBigGifts = false;  // it was for sale at the start, and neither its own screen nor an order has sold it since
    int GameOverShowGiftsTime = 0;  // pushes at a hero's death since the start
    bool isFirstFromRolePanel = true;
    int loginDays = 1;  // on how many days the player has played; the keeper of login days sets it

    UIBigGiftsManager() { DefaultInit(); }
    static UIBigGiftsManager& SharedUIBigGiftsManager() { return current(); }
    void DefaultInit();

    static int timesBought();  // that gift, with all that counts as its sale
    static bool CanBuyWarriorGift() { return timesBought() < 1; }
    static void MarkBuyWarriorGift();

    // Reads the server's rules and today's counts; `bClearVO` starts a new day. Until then no position is open.
    void LoadOpenGiftSvrCtrl(bool bClearVO);
    bool CanShowWarriorGift(BigGiftsShowPostion ePos) const;
    void SaveGiftAlreadyOpenTime(BigGiftsShowPostion ePos);  // counts one push

    // Contents, empty where the table has no row.
    std::vector<BigGiftsItem> otherItems(int type) const;
    std::vector<BigGiftsItem> itemsAfter(LevelId level) const;
    bool hasGiftAfter(LevelId level) const { return bool(bigGiftsLevelConfigDict.row(level.value)); }

private:
    static inline const std::vector<BigGiftsLevelConfig> NO_LEVELS;
    static inline const std::vector<BigGiftsOtherConfig> NO_PACKS;
    Table<BigGiftsLevelConfig> bigGiftsLevelConfigDict{"BigGiftsLevelConfigList", NO_LEVELS, &BigGiftsLevelConfig::levelid};
    Table<BigGiftsOtherConfig> bigGiftsOtherConfigDict{"BigGiftsOtherConfigList", NO_PACKS, &BigGiftsOtherConfig::type};
    std::vector<BigGiftCtrlVO> dicOpenGiftSvrCtrl;  // in the order of their positions
};
