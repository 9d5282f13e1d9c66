#include "game/pets/eggs/EggRewardUI.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Shake.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayConfigManager.h"
#include "game/core/StrayTaps.h"
#include "game/core/Tips.h"
#include "game/pets/eggs/EggRewardItem.h"
#include "game/pets/eggs/OpenEggUI.h"
#include "game/pets/eggs/RewardPanelConfig.h"
#include "game/pets/rules/Pet.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include "game/sdk/LogSender.h"
#include "game/shop/PriceTag.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/animations/NimSlideScaleAnima.h"
#include <algorithm>

static constexpr float START_DELAY = 0.1f, STEP_DELAY = 0.2f, FLIGHT_DELAY = 0.05f;  // seconds
static constexpr int LAST_TIP = 9, LOG_EXCHANGE = 9;
static constexpr std::size_t COLUMNS = 5;
static constexpr Vec2 FIRST_ROW{0, 350}, CELL{136, 176};
static constexpr float ALL_ROWS = 360;  // from the first row to the last, at most
static constexpr Vec3 EGG_JOLT{0, 0, 14};

// --- Opening ---

void EggRewardUI::Show(OpenEggFrom from, Row<PayConfigItem> config, const std::vector<ItemStack>& items, int itemId, int fragmentId, int count,
                       Vec3 center, const CallBack_Void& callBack, bool isFree, bool isFromChannelActivity) {
    const bool fresh = !isOpen();
    EggRewardUI& screen = fresh ? *open(Depth::onTop()) : *instance;
    if (fresh)
        screen.isChannelActivity = isFromChannelActivity;
    if (fresh || screen.numInTip == FIRST_TIP)
        screen.Reset(items.size() == 1);
    screen.ShowPage(from, config, items, itemId, fragmentId, count, {center.x, center.y, 0});
    screen.isFree = isFree;
    screen.callBack = callBack;
}
void EggRewardUI::setUp() {
    spfinger->setActive(OpenEggUI::showsFingers());
    superEgg = PetModelManager::GetSuperPetEggModel(*eggHolder);
}
void EggRewardUI::Reset(bool isOne) {
    mRewardPanel->Reset(isOne);
    rewardContainer->setActive(true);
}
void EggRewardUI::ShowPage(OpenEggFrom source, Row<PayConfigItem> config, const std::vector<ItemStack>& drawn, int wanted, int fragment, int count,
                           Vec3 start) {
    from = source;
    payConfigId = config ? config->id : 0;
    center = start;
    ShowEggReward(drawn, wanted, fragment, count);
}
// What the exchange takes. The pet page asks for an egg with the pet's whole price, but an activity with what was missing of
// it before the draw.
static int fragmentsFor(PetId pet, int asked) {
    const Row<Pet> row = PetManager::getPet(pet);
    const Row<PayConfigItem> price = row ? PayConfigManager::getPayConfig(row->unlockPayConfigId) : nullptr;
    return price ? price->priceInFragment : asked;
}
void EggRewardUI::ShowEggReward(const std::vector<ItemStack>& drawn, int wanted, int fragment, int count) {
    cancelReveal();
    UIMusicManager2::holdArrival();  // each prize is heard when it is seen
    items = drawn;
    itemId = wanted;
    fragmentId = fragment;
    isGetBeforePay = ItemManager::instance->owns(itemId);
    fragmentNum = from == OpenEggFrom::Exchange_Pet && !isGetBeforePay ? fragmentsFor(PetId(wanted), count) : count;
    showPrices();
    mRewardPanel->hideButtons();
    bindSlots();
    decideExchange(fragmentNum);
    after(START_DELAY, &EggRewardUI::StartAnima);
}

void EggRewardUI::showPrices() {
    const bool ticket = !isChannelActivity && OpenEggUI::isSuperEggFree();
    const Row<PayConfigItem> advanced = !isChannelActivity && OpenEggUI::instance ? OpenEggUI::instance->SuperCfgVO() : nullptr;
    const Row<PayConfigItem> again = PayConfigManager::getPayConfig(payConfigId);
    onePrice->show(again);
    retryPrice->show(ticket ? nullptr : again);
    rlRetryPriceLay1->show(advanced && advanced->priceInDiamond > 0 && !ticket ? advanced : nullptr);
}
void EggRewardUI::bindSlots() {
    rlReward->setActive(true);
    while (scripts.size() < items.size()) {
        const Ref<Node> slot = Templates::current().copy(EggRewardItem::TEMPLATE, *rewardContainer);
        slot->name = textOf("item-{}", scripts.size());
        scripts.push_back(slot->component<EggRewardItem>());
        scripts.back()->anima->callback.add(this, &EggRewardUI::onAnimaEvent);
    }
    nextId = 0;
    for (std::size_t i = 0; i < scripts.size(); ++i)
        scripts[i]->BindData(i < items.size() ? items[i] : ItemStack{});
    eggHolder->setActive(items.size() > 1);
    eggHolder->setLocalPosition(center);
    superEgg->componentBelow<ClipPlayer>()->restart("stand");
}
void EggRewardUI::decideExchange(int count) {
    closeAfterAnima = false;
    numOfNeed = 0;
    if (isForWeapon())
        return;
    const int owned = ItemManager::instance->count(fragmentId);
    const bool exchanges = count >= 0 && from != OpenEggFrom::Evolue_Pet;
    if (exchanges && owned < count && items.size() != 1)
        numOfNeed = count - owned;
    else
        closeAfterAnima = exchanges && int(items.size()) >= count;
}

// --- The reveal ---

void EggRewardUI::StartAnima() {
    PetManager::mInf->PlayTenChouStart();
    if (items.size() != 1)
        return flyNext();
    mRewardPanel->startOne(items.front(), numInTip);
    after(STEP_DELAY, &EggRewardUI::showOneTween);
}
void EggRewardUI::showOneTween() { mRewardPanel->ShowOneTween(items.at(0)); }
void EggRewardUI::ShowOneFinish() { playPrize(items.front()); }
void EggRewardUI::playPrize(const ItemStack& prize) {
    PetManager::mInf->PlayDanChouEnd();
    UIMusicManager2::PlayArrival(prize.itemId);
}
void EggRewardUI::CompleteDelegate() { mRewardPanel->finishOne(); }

// Rows of five; those of a large pack move closer together.
Vec3 EggRewardUI::placeOf(std::size_t slot) const {
    const std::size_t row = slot / COLUMNS, lastRow = (items.size() - 1) / COLUMNS, inRow = std::min(COLUMNS, items.size() - row * COLUMNS);
    const float pitch = lastRow > 0 ? min(CELL.y, ALL_ROWS / float(lastRow)) : 0;
    return {FIRST_ROW.x + CELL.x * (float(slot % COLUMNS) - float(inRow - 1) / 2), FIRST_ROW.y - pitch * float(row), 0};
}
// The egg jolts with each item that leaves it, and bursts with the last.
void EggRewardUI::flyNext() {
    if (nextId >= items.size())
        return after(STEP_DELAY, &EggRewardUI::PlayAfterTweenOver);
    const std::size_t slot = nextId++;
    scripts[slot]->ShowAnima(center, placeOf(slot), startSpeed, startAccelerate, FLIGHT_DELAY);
    Shake::turn(*superEgg, EGG_JOLT, STEP_DELAY);
    if (nextId + 1 == items.size())
        superEgg->componentBelow<ClipPlayer>()->restart("open");
}
void EggRewardUI::onAnimaEvent(NimAnimation& target, bool intro, bool finish) {
    if (!intro || !finish || nextId == 0 || &target != scripts[nextId - 1]->anima.get())
        return;
    playPrize(items[nextId - 1]);
    flyNext();
}

void EggRewardUI::PlayAfterTweenOver() {
    eggHolder->setActive(false);
    shell->restart();
    if (broughtWeapon() && !isFree)
        presentWeapon();
    else if (from == OpenEggFrom::Exchange_Pet && !isGetBeforePay) {
        PetManager::mInf->PlaySelectPet(PetId(itemId));
        mRewardPanel->PlayPetTween(PetId(itemId), numOfNeed);
    } else
        mRewardPanel->showButtons(true);
    if (isFree && retryPrice->node().shown())
        StrayTaps::ignoreOn(*btnRetry);  // the last one was free, so he doesn't expect a price
}
// Past the last weapon an egg holds other things, which are shown like those of any egg.
bool EggRewardUI::broughtWeapon() const {
    return isForWeapon() && std::ranges::count(items, PetManager::mInf->getWeaponId(HeroId(itemId)).value, &ItemStack::itemId) > 0;
}
void EggRewardUI::presentWeapon() {
    const HeroId hero(itemId);
    const WeaponId weapon = PetManager::mInf->getWeaponId(hero);
    mRewardPanel->PlayWeaponTween(hero);
    ItemManager::instance->UpgradeItemTo(weapon.value, 1);
    PetManager::mInf->UpdateBeforeWeapon(hero);
    if (GameDataManager::CurrentGaming())
        GameDataManager::setVal(G_DataType::Weapon_Id, weapon.value);
}
void EggRewardUI::PlayGetReward() {
    if (numOfNeed != 0)
        return;
    closeAfterAnima = true;
    mRewardPanel->showObtained(ItemManager::instance->GetItem(isForWeapon() ? PetManager::mInf->getWeaponId(HeroId(itemId)).value : itemId).name);
}
void EggRewardUI::cancelReveal() {
    for (const auto step : {&EggRewardUI::StartAnima, &EggRewardUI::showOneTween, &EggRewardUI::PlayAfterTweenOver, &EggRewardUI::OpenQiJiGate})
        cancel(step);
}

// --- Drawing again ---

void EggRewardUI::ReTry() {
    if (isChannelActivity)
        PetManager::mInf->ChannelActivityShiLianChouRetry();
    else
        OpenEggUI::instance->Retry(false);
}
void EggRewardUI::OnNormalEgg() {
    mRewardPanel->resetMagic();
    numInTip = min(numInTip + 1, LAST_TIP);
    if (isChannelActivity)
        ReTry();
    else
        OpenEggUI::instance->OnGetEgg(EggType::Normal, false);
}
void EggRewardUI::OnAdvancedEgg() {
    if (isChannelActivity)
        return PetManager::mInf->OpenChannelActivitySuperEgg();
    cancel(&EggRewardUI::OpenQiJiGate);
    after(STEP_DELAY, &EggRewardUI::OpenQiJiGate);
}
void EggRewardUI::OpenQiJiGate() { OpenEggUI::instance->OnSuperEgg(); }

// --- Closing ---

void EggRewardUI::OnClose() {
    HideReward();
    if (isForWeapon())
        PetManager::mInf->CheckWeaponDownLoad(PetManager::mInf->getWeaponId(HeroId(itemId)));
}
void EggRewardUI::HideReward() {
    rlReward->setActive(false);
    mRewardPanel->resetMagic();
    hide();
    if (!isForWeapon()) {
        if (std::exchange(closeAfterAnima, false))
            OnEnd();
    } else if (!isChannelActivity) {
        PetManager::mInf->refreshWeaponPage();
        if (PetManager::mInf->isWeaponMax())
            OpenEggUI::instance->OnClose();
        else
            std::exchange(callBack, nullptr)();
    }
}
void EggRewardUI::OnEnd() {
    ItemManager& owned = ItemManager::current();
    if (itemId == ItemID::None || owned.owns(itemId) || fragmentNum < 1 || !owned.UseItem(fragmentId, fragmentNum))
        return;
    Tips::show("已成功兑换" + owned.GetItem(itemId).name);
    owned.AddItem(itemId, 1);
    LogSender::SendCollectInfo({itemId, 1}, LOG_EXCHANGE);
    if (!isChannelActivity && OpenEggUI::instance)
        OpenEggUI::instance->OnClose();
}

void EggRewardUI::describe(Description<EggRewardUI>& d) {
    FIELDS(d, startSpeed, startAccelerate);
    CHILDREN(d, mRewardPanel, retryPrice, onePrice, rlRetryPriceLay1, rlReward, rewardContainer, eggHolder, spfinger, btnRetry, shell);
    MESSAGES(d, OnNormalEgg, OnAdvancedEgg, ReTry, PlayGetReward, ShowOneFinish, CompleteDelegate);
}
