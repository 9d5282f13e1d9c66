#include "game/activities/cups/PrizeCupMainPanel.h"
#include "engine/base/Text.h"
#include "engine/base/Vec.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/activities/cups/CupAtlas.h"
#include "game/activities/cups/CupShortcut.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/activities/rules/PrizeCupVO.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/Tips.h"
#include "game/facade/ItemCount.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/modules/DynamicAtlas.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/ShopUI.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"

static constexpr float ALONE_BELOW = -36;  // picture and caption of a cup without an offer
static constexpr int CUPS_OF_PAGE = PrizeCupMainPanel::CUP_MAX / PrizeCupMainPanel::nPageSize;
static constexpr int PICTURES[PrizeCupMainPanel::CUP_MAX] = {16, 12, 1, 5, 17, 11, 4, 18, 8, 7, 2, 3, 19, 6, 20, 13, 9, 14, 10, 15};  // "cup_N"
static constexpr int REAL_GIFT_TIER = 3;
static constexpr float BAR_STEP = 0.01f;  // a frame
static constexpr Colour WON{1, 1, 1, 1}, NOT_WON{0.66f, 0.7f, 0.86f, 1};

static PrizeCupDataManager& cups() { return *PrizeCupDataManager::instance; }
static Row<PrizeCupVO> cupAt(int index) {
    return index >= 0 && index < int(cups().vecPrizeCupVO().size()) ? &cups().vecPrizeCupVO()[std::size_t(index)] : nullptr;
}

void PrizeCupMainPanel::Show() { open(Depth::Dialog); }

void PrizeCupMainPanel::setUp() {
    for (const char* news : {ItemCountChangeEvent::TAG, ItemUpgradeEvent::TAG})
        GameEventDispatcher::addListener(news, {this, &PrizeCupMainPanel::OnItemCountChangeListener});
    GameEventDispatcher::addListener(this, &PrizeCupMainPanel::OnPetUpgraded);
}

void PrizeCupMainPanel::enabled() {
    for (int i = 0; i < CUP_MAX; ++i) {
        cupObject(i).child("face/title")->component<Label>()->setText(cupAt(i) ? cupAt(i)->Title : "");
        const Ref<Sprite> icon = cupObject(i).child("face/icon")->component<Sprite>();
        const std::string picture = textOf("cup_{}", PICTURES[i]);
        icon->setPicture(picture);
        if (const Ref<DynamicAtlas> newer = CupAtlas::mDynCupAtals)
            newer->SetSprite(icon, picture, false);
    }
    int tier = 0;
    for (const Node& mark : tiers->children())
        mark.child("need")->component<Label>()->setText(textOf("{}个勋章", PrizeCupDataManager::getRwdNeedCupNum(tier++)));
    UpdateTopInfo();
    UpdateItems();
    ShowProgressBar(false);
    nCurPage = 0;
    for (int i = 0; i < nPageSize; ++i)
        page(i).node().setActive(i == 0);
    page(0).restart("PrizeCupRightIn");
    showPaging();
    stale = true;  // what is due is handed out in the first frame, in front of this screen
}

void PrizeCupMainPanel::OnClose() {
    if (isPlayingAnim)
        return;
    close();
    if (ModelLevel_Gamelevel::self && ModelLevel_Gamelevel::isOpen())
        ModelLevel_Gamelevel::self->SetSelfValid(true);
}

void PrizeCupMainPanel::OnClickShopBuy() {
    if (!isPlayingAnim)
        ShopUI::Show("", Depth::Shop);
}

// --- The cups ---

Node& PrizeCupMainPanel::cupObject(int index) const { return *page(index / CUPS_OF_PAGE).node().child(textOf("cup{:02}", index + 1)); }

void PrizeCupMainPanel::showCup(int index) {
    const Node& cup = cupObject(index);
    const bool done = cups().isCupIsDone(index);
    const bool forSale = !done && cupAt(index) && cupAt(index)->isSpecial();
    cup.child("SpriteTip")->setActive(forSale);
    cup.child("face")->setLocalPosition({0, forSale ? 0 : ALONE_BELOW, 0});
    cup.child("SpriteStamp")->setActive(done);
    cup.child("face/gleam")->setActive(done);
    cup.child("face/icon")->component<Sprite>()->colour = done ? WON : NOT_WON;
}
void PrizeCupMainPanel::UpdateItems() {
    for (int i = 0; i < CUP_MAX; ++i)
        showCup(i);
}
void PrizeCupMainPanel::UpdateItem(int index) {
    if (index < 0 || index >= CUP_MAX)
        return;
    showCup(index);
    cupObject(index).child("face/icon")->component<Tween>()->restart();
    if (inPlay() && UIMusicManager::instance)
        UIMusicManager::instance->PlayPrizeCupGotten();
}
void PrizeCupMainPanel::UpdateBtnText() {
    for (int i = 0; i < CUP_MAX; ++i) {
        cupObject(i).child("SpriteTip/cost")->component<Label>()->setText(CupShortcut::priceText(i + 1));
        cupObject(i).child("SpriteTip/otherCost")->component<Label>()->setText(CupShortcut::otherPriceText(i + 1));
    }
}
void PrizeCupMainPanel::UpdateTopInfo() { ItemCount::refreshAllBelow(node()); }

void PrizeCupMainPanel::OnClickItem(Button& cup) {
    const std::string& name = cup.node().name;
    const int number = intOf(name.substr(name.size() - 2));
    if (const Row<PrizeCupVO> row = cupAt(number - 1); isPlayingAnim || !row || !row->isSpecial() || row->IsDone())
        return;
    if (number == PrizeCupVO::PetEvolved)
        curEvolvePetId = CupShortcut::petToEvolve();
    CupShortcut::take(number);
}

void PrizeCupMainPanel::OnPetUpgraded(PetUpgradeEvent& event) {
    if (event.isEvolve && event.petId == curEvolvePetId.value)
        RspPetEvolve();
}
void PrizeCupMainPanel::RspPetEvolve() {
    stale = true;
    Tips::show("恭喜你已经完成精灵进化。");
}

void PrizeCupMainPanel::OnClickTest() {
    cups().TestAddLoginDayMax();
    UpdateItems();
}

void PrizeCupMainPanel::recount() {
    stale = false;
    cups().getOwnCupNum(true);
    for (int i = 0; i < CUP_MAX; ++i)
        if (cups().isCupIsDone(i) != cupObject(i).child("SpriteStamp")->active())
            UpdateItem(i);
    UpdateBtnText();
    ShowProgressBar(true);
    GetReward();
}

// --- The bar and the rewards ---

void PrizeCupMainPanel::ShowProgressBar(bool bShowProgressBar) {
    const int won = cups().getOwnCupNum(!bShowProgressBar);
    labCount->setText(textOf("{}/{}", won, CUP_MAX));
    endRoutines("fillBar");
    if (bShowProgressBar)
        run(fillBar(float(won) / CUP_MAX));
    else
        ProgressBar->fill = float(won) / CUP_MAX;
}
Routine PrizeCupMainPanel::fillBar(float target) {
    isPlayingAnim = true;
    while (ProgressBar->fill < target) {
        ProgressBar->fill = min(ProgressBar->fill + BAR_STEP, target);
        AWAIT(nextFrame());
    }
    isPlayingAnim = false;
}

void PrizeCupMainPanel::GetReward() {
    int tier = 0;
    for (const Node& mark : tiers->children())
        mark.child("taken")->setActive(cups().isRwdGotten(tier++));
    if (!inPlay() || LevelOverRewardUI::isOpen())  // its closing calls this again
        return;
    for (tier = 0; tier < REAL_GIFT_TIER; ++tier)
        if (cups().isRwdGettable(tier)) {
            cups().setRwdGotten(tier);
            return LevelOverRewardUI::Show({PrizeCupDataManager::getPrizeCupReward(PrizeCupDataManager::getRwdNeedCupNum(tier))},
                                           {this, &PrizeCupMainPanel::GetReward}, RewardType::TypeCupReward, true);
        }
    if (cups().isRwdGettable(REAL_GIFT_TIER))
        TarnellSDK::getPuzzlePieceData({this, &PrizeCupMainPanel::RspGetRealGift});
}
void PrizeCupMainPanel::RspGetRealGift(bool ret) {
    if (!ret)
        return;
    cups().setRwdGotten(REAL_GIFT_TIER);
    LevelOverRewardUI::Show({}, {}, RewardType::TypeRealGift, false);
}

// --- Pages ---

ClipPlayer& PrizeCupMainPanel::page(int index) const { return *pages->child(textOf("page{}", index))->component<ClipPlayer>(); }

void PrizeCupMainPanel::turnPage(int way) {
    if (isPlayingAnim || nCurPage + way < 0 || nCurPage + way >= nPageSize || page(nCurPage).isPlaying())
        return;
    page(nCurPage).restart(way > 0 ? "PrizeCupLeftOut" : "PrizeCupRightOut");
    nCurPage += way;
    page(nCurPage).node().setActive(true);
    page(nCurPage).restart(way > 0 ? "PrizeCupLeftIn" : "PrizeCupRightIn");
    showPaging();
}
void PrizeCupMainPanel::showPaging() {
    BtnPrev->setActive(nCurPage > 0);
    BtnNext->setActive(nCurPage < nPageSize - 1);
    int index = 0;
    for (const Node& dot : dots->children())
        dot.component<Sprite>()->setPicture(index++ == nCurPage ? "page_dot_on" : "page_dot");
}

void PrizeCupMainPanel::frameStep(float) {
    if (stale && UIManager::instance->GetTopPanel() == &node())
        recount();
}

void PrizeCupMainPanel::describe(Description<PrizeCupMainPanel>& d) {
    CHILDREN(d, pages, dots, tiers, BtnPrev, BtnNext, ProgressBar, labCount);
    MESSAGES(d, OnClickItem, OnClickPrev, OnClickNext, OnClickShopBuy);
}
