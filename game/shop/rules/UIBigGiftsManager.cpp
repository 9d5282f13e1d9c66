#include "game/shop/rules/UIBigGiftsManager.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/core/NumberList.h"
#include "game/core/Payments.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/ServerData.h"
#include "game/shop/rules/SessionDiscount.h"
#include <algorithm>

static constexpr const char *KEY_BOUGHT = "BigGifts.HadBuyBigGifts", *KEY_COUNTS = "GiftAlreadyOpenTime", *NO_COUNTS = "0,0,0,0,0";
static constexpr const char *RULES = "OpenWarriorGiftSvrCtrl", *ALL_CLOSED = "2_1_0,3_1_0,4_1_0,5_1_0,6_1_0";  // position_type_maximum
static constexpr const char* KEY_BALLOON = "BigGifts.GetBigGiftInGameLevel";
static constexpr int FIRST_POSITION = int(BigGiftsShowPostion::EnterChooseLevel), POSITIONS = 5;

void UIBigGiftsManager::DefaultInit() {
    NeedShowBigGifts = CanBuyWarriorGift();
    GameOverShowGiftsTime = 0;
    isFirstFromRolePanel = true;
}

void UIBigGiftsManager::noteBalloon(bool found) { PlayerUtils::Save(KEY_BALLOON, int(found)); }
bool UIBigGiftsManager::foundBalloon() { return PlayerUtils::GetInt(KEY_BALLOON) != 0; }

int UIBigGiftsManager::timesBought() { return PlayerUtils::GetInt(KEY_BOUGHT); }
void UIBigGiftsManager::MarkBuyWarriorGift() {
    PlayerUtils::Save(KEY_BOUGHT, sumWithin(timesBought(), 1));
    SessionDiscount::take();
}

void UIBigGiftsManager::LoadOpenGiftSvrCtrl(bool bClearVO) {
    if (bClearVO)
        PlayerUtils::Save(KEY_COUNTS, NO_COUNTS);
    std::vector<int> counts = numbersOf(PlayerUtils::GetString(KEY_COUNTS, NO_COUNTS), ',', 0, "the saved game", 0, KEY_COUNTS);
    if (counts.size() != POSITIONS)
        counts.assign(POSITIONS, 0);
    dicOpenGiftSvrCtrl.clear();
    for (const int count : counts)
        dicOpenGiftSvrCtrl.push_back({.ePos = BigGiftsShowPostion(FIRST_POSITION + int(dicOpenGiftSvrCtrl.size())), .nCountHas = count});

    const std::string rules = ServerData::GetStringParam(RULES, ALL_CLOSED);
    for (const std::string_view entry : Parts(rules, ',')) {
        const std::vector<int> rule = numbersOf(entry, '_', 0, "the server's parameters", 0, RULES);
        if (rule.size() < 3)
            continue;
        if (const auto control = std::ranges::find(dicOpenGiftSvrCtrl, BigGiftsShowPostion(rule[0]), &BigGiftCtrlVO::ePos);
            control != dicOpenGiftSvrCtrl.end()) {
            control->eType = BigGiftShowType(rule[1]);
            control->nCountMax = rule[2];
        }
    }
}

bool UIBigGiftsManager::CanShowWarriorGift(BigGiftsShowPostion ePos) const {
    const auto control = std::ranges::find(dicOpenGiftSvrCtrl, ePos, &BigGiftCtrlVO::ePos);
    if (control == dicOpenGiftSvrCtrl.end())
        return false;
    const bool open =
        control->eType == BigGiftShowType::GiftOpen_TilPay || (control->eType == BigGiftShowType::GiftOpen_TilNextDayPay && loginDays >= 2);
    const bool belowLimit = ePos == BigGiftsShowPostion::AfterLevel || control->nCountHas < control->nCountMax;
    return open && belowLimit && !Payments::hasEverPaid() && CanBuyWarriorGift();
}

void UIBigGiftsManager::SaveGiftAlreadyOpenTime(BigGiftsShowPostion ePos) {
    std::string counts;
    for (BigGiftCtrlVO& control : dicOpenGiftSvrCtrl) {
        control.nCountHas = sumWithin(control.nCountHas, control.ePos == ePos);
        counts += textOf("{}{}", counts.empty() ? "" : ",", control.nCountHas);
    }
    if (!counts.empty())
        PlayerUtils::Save(KEY_COUNTS, counts);
}

std::vector<BigGiftsItem> UIBigGiftsManager::otherItems(int type) const {
    const Row<BigGiftsOtherConfig> row = bigGiftsOtherConfigDict.row(type);
    return itemStacksOf(row ? row->Items : "", bigGiftsOtherConfigDict.name);
}
std::vector<BigGiftsItem> UIBigGiftsManager::itemsAfter(LevelId level) const {
    const Row<BigGiftsLevelConfig> row = bigGiftsLevelConfigDict.row(level.value);
    return itemStacksOf(row ? row->afterLevelItems : "", bigGiftsLevelConfigDict.name);
}
