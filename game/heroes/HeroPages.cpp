#include "game/heroes/HeroPages.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/facade/DataController.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/RolePropertyUI.h"
#include "game/heroes/RoleWakeTexts.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/PriceFace.h"
#include "game/shop/PriceWords.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/ObjectMap.h"
#include "game/ui/kit/GrowthColumns.h"

using Level = RoleLevelProperty;

static constexpr Vec3 START{176, 0, 0}, START_ASIDE{244, 0, 0};
static constexpr float START_ASIDE_SCALE = 0.56f;
static constexpr Vec3 DESCRIPTION{0, -122, 0};
static constexpr float DESCRIPTION_HEIGHT = 76, DESCRIPTION_MARGIN = 14;
static constexpr float PROMISE_HEIGHT = 32;  // of the line below it that says who will come for nothing

static const Item& itemOf(HeroId hero) { return ItemManager::instance->GetItem(hero.value); }
static float yuanOf(Row<PayConfigItem> price) { return price ? price->priceInMoney : 0; }

void HeroPages::showParts(unsigned shown) {
    const std::pair<ObjectId, Ref<Node>> parts[] = {{LEFT, rlLeft},      {RIGHT, rlRight},      {INFO, rlInfo},   {UPGRADE, rlUpgrade},
                                                    {BUTTONS, rlButton}, {Center, rlRoleFlags}, {Arrow, rlArrow}, {Wake, wakeContent}};
    for (const auto& [id, part] : parts)
        ObjectMap(*part).setVisible(shown & id);
    // The platform's outro lifts the hero clear of the taller panels.
    const bool raised = shown & (UPGRADE | Wake);
    ObjectMap(*platform).setVisible(!raised);
    wakeUpIcon->setActive(raised);
}

void HeroPages::showName(HeroId hero) {
    const RoleShownConfig& config = RoleConfig::getRoleShownConfig(hero);
    labName->setText(itemOf(hero).name);
    labDesc->setText(LevelResult::withPromise(itemOf(hero).description, hero.value));
    const float promise = LevelResult::promiseOf(hero.value).empty() ? 0 : PROMISE_HEIGHT;
    descGlass->node().setLocalPosition(DESCRIPTION - Vec3{0, promise / 2, 0});
    descGlass->size.y = DESCRIPTION_HEIGHT + promise;
    labDesc->size.y = descGlass->size.y - DESCRIPTION_MARGIN;
    labUpgradeTitle->setText(textOf("{}  {}级", itemOf(hero).name, itemOf(hero).Level()));
    spFloag->setPicture(config.m_Flag);
    spRoleLogo->setPicture(config.logoNameAtDisable);
    spWing->setPicture(textOf("wing{}", modelOf(hero).value));
    spWeaponLogo->setPicture(ItemManager::instance->GetItem(RoleConfig::getRoleWeaponId(hero).value).spriteName);
    spPetLogo->setPicture(GameDataManager::getCurrentChannel() == GameChannel::HOLLIN_SPECIAL ? "main-jingling" : "main-jingling-normal");
    halo->colour = haloColours.at(std::size_t(indexOf(hero).value) % haloColours.size());
    rlPetFlag->setActive(!ItemManager::instance->owns(config.petId));
    lockSign->setActive(itemOf(hero).Count() < 1);
}

// --- The normal page ---

void HeroPages::RefreshRoleProperty(HeroId hero, bool canGoStart) {
    showParts(BUTTONS | INFO | LEFT | RIGHT | (canGoStart ? Arrow : 0));
    showName(hero);
    const int level = itemOf(hero).Level();
    if (const Row<Level> record = RoleConfig::getRoleLevelInfo(hero, level > 0 ? -1 : RoleConfig::getRoleShownConfig(hero).minLevel))
        property->FillLevelInfo(*record);

    const bool owned = itemOf(hero).Count() > 0;
    btnStartGame->setActive(canGoStart);
    showMainButton(owned);
    btnArena->setActive(canGoStart);
    btnCallRole->setActive(false);
    btnUnlock->setActive(!owned);
    levelup->setActive(owned && level < Level::BEFORE_WAKING);
    btnUpgrade->setActive(owned && level >= Level::BEFORE_WAKING);
    if (owned)
        showOwnedButtons(level);
    else
        showUnlockButton(hero);
}

// The large gold button is the next thing to do: to set out, or to buy the hero first.
void HeroPages::showMainButton(bool owned) {
    btnStartGame->setLocalPosition(owned ? START : START_ASIDE);
    btnStartGame->setLocalScale(owned ? 1 : START_ASIDE_SCALE);
    btnStartGame->component<Button>()->setPicture(owned ? "btn_yellow" : "btn_blue");
    startEffect->setActive(owned);
}

void HeroPages::showOwnedButtons(int level) {
    wakeLabel->setText(textOf("{}", Level::BEFORE_WAKING - level));
    labUpgrade->setText(level >= Level::HIGHEST ? "已 满 级" : level == Level::BEFORE_WAKING ? "觉   醒" : "升  级");
    rlNums->setActive(level > Level::BEFORE_WAKING && level < Level::HIGHEST);
    labNums->setText(textOf("{}", Level::HIGHEST - level));
}

void HeroPages::showUnlockButton(HeroId hero) {
    const Row<PayConfigItem> price = HeroDeals::priceOfLevel(hero, 1);
    const bool currency = !currencyWords(price).empty();
    const float yuan = yuanOf(price);
    unlockPrice->show(currency ? price : nullptr, currency    ? (TarnellSDK::UseValidateUI() ? "购 买" : "解 锁")
                                                  : yuan <= 0 ? (saysBuy() ? "购 买" : "解 锁")
                                                  : saysBuy() ? textOf("{:g}元 购买", yuan)
                                                              : "解锁");
    labPriceInMoney->setText(currency && yuan > 0 ? textOf("或 {:g}元", yuan) : "");
    showMoneyNote(*labUnlockPayAnnotate, currency || saysBuy() ? 0 : yuan);
    if (yuan > 0)
        labName->setText("解锁" + itemOf(hero).name);
}

// --- The fifth hero's page ---

void HeroPages::RefreshRole5Property(HeroId hero) {
    const int level = itemOf(hero).Level();
    const bool called = itemOf(hero).Count() > 0 && level > 0;
    showParts(BUTTONS | Arrow | (called ? LEFT | RIGHT : Center));
    showName(hero);
    btnUnlock->setActive(false);
    levelup->setActive(false);
    btnCallRole->setActive(!called);
    btnUpgrade->setActive(called);
    labCall->setText(saysBuy() ? "一键购买" : "一键解锁");
    rlNums->setActive(level < Level::BEFORE_WAKING);
    labNums->setText(textOf("{}", Level::BEFORE_WAKING - level));

    int index = 0;
    for (Node& flag : rlRoleFlags->children()) {
        const HeroId other = idOf(HeroIndex(index++));
        const RoleShownConfig& config = RoleConfig::getRoleShownConfig(other);
        flag.child("title")->component<Label>()->setText(config.shortDesc);
        flag.component<Button>()->setPicture(itemOf(other).Level() > 0 ? config.logoName : config.logoNameAtDisable);
    }
}

// --- The upgrade page ---

void HeroPages::RefreshUpgradeInfo(HeroId hero, Guide guide) {
    showParts(UPGRADE);
    showName(hero);
    const int level = itemOf(hero).Level();
    const Row<Level> now = RoleConfig::getRoleLevelInfo(hero), next = RoleConfig::getRoleLevelInfo(hero, level + 1);
    const auto fill = level < HeroDeals::WOKEN ? &RolePropertyUI::FillLevelInfo : &RolePropertyUI::FillWakeLevelInfo;
    if (now) {
        ((*propertyBefore).*fill)(*now);
        ((*propertyAfter).*fill)(next ? *next : *now);
    }
    growth->showFullGrown(!next);
    showOneKey(hero, level);
    if (!next)
        showWordsOnly("已满级", false, false);
    else if (guide == Guide::Free)
        showWordsOnly("免费升级", true, false);
    else
        showUpgradePrice(PayManager::getConfig(next->payConfigId), level, guide);
}

void HeroPages::showUpgradePrice(Row<PayConfigItem> price, int level, Guide guide) {
    const bool currency = !currencyWords(price).empty();
    if (!currency && yuanOf(price) <= 0)  // a guided player has had his free level
        return guide == Guide::None ? showWordsOnly("免费升级", true, true) : showWordsOnly("已满级", false, false);
    const bool namesLevel = !currency && (level == 3 || level == 4);
    const std::string action = namesLevel ? textOf("人物升到{}级", level + 1) : "升级";
    showWordsOnly("", true, true);
    if (currency)
        levelPrice->show(price, action);
    else
        levelPrice->show(nullptr, textOf("{:g}元{} {}", yuanOf(price), TarnellSDK::UseValidateUI() ? "购买" : "", action));
}

void HeroPages::showWordsOnly(const char* words, bool canUpgrade, bool canOneKey) {
    levelPrice->show(nullptr, words);
    btnLevelUp->setEnabled(canUpgrade);
    btnQuickUpgrade->setEnabled(canOneKey);
    if (!canOneKey)
        quickPrice->hide();
}

void HeroPages::showOneKey(HeroId hero, int level) {
    const bool wakes = level < HeroDeals::WOKEN;
    const Row<PayConfigItem> price = wakes ? HeroDeals::priceOfSuperWake(hero) : HeroDeals::priceOfTopLevel(hero);
    const std::string action = wakes ? "超级觉醒" : "一键满级";
    const bool namesHero = !wakes && TarnellSDK::UseValidateUI() && !TarnellSDK::IsQuarleChannel();
    if (DataController::IsIos())
        onekeyLabel->setText(priceWords(price) + action);
    else if (yuanOf(price) > 0)
        onekeyLabel->setText(textOf("{:g}元{}\n{}{}", yuanOf(price), saysBuy() ? "购买" : "", namesHero ? "人物" : "", action));
    else
        onekeyLabel->setText(action);
    quickPrice->show(DataController::IsIos() || currencyWords(price).empty() ? nullptr : price);
}

// --- The wake page ---

void HeroPages::RefreshWakeupInfo(HeroId hero, bool superWake) {
    showParts(Wake);
    showName(hero);
    wakeTexts->show(hero);
    wakeup->setActive(!superWake);
    superWakeup->setActive(superWake);
    const Row<PayConfigItem> price =
        superWake ? HeroDeals::priceOfSuperWake(hero) : PayManager::getConfig(RoleConfig::getRoleShownConfig(hero).wingUpPayConfigId);
    const bool spelt = DataController::IsIos() || (TarnellSDK::UseValidateUI() && yuanOf(price) > 0);
    wakePrice->show(price, "觉 醒");
    superWakePrice->show(spelt || currencyWords(price).empty() ? nullptr : price);
    labSuperWakeup->setText(!spelt                    ? "超级觉醒"
                            : DataController::IsIos() ? priceWords(price) + "超级觉醒"
                                                      : textOf("{:g}元购买超级觉醒", yuanOf(price)));
    showMoneyNote(*labSuperWakeupPayAnnotate, spelt ? 0 : yuanOf(price));
}

// --- The pack of all heroes ---

void HeroPages::ShowExtra() {
    UIMusicManager::instance->PlayRoleGift();
    normalPage->setActive(false);
    extraPage->setActive(true);
    m_tweenerPackage->restart();
    RefreshPack();
}

void HeroPages::ShowNormal() {
    normalPage->setActive(true);
    extraPage->setActive(false);
}

void HeroPages::RefreshPack() {
    const float yuan = MoneyOffer::yuan(MoneyOffer::AllHeroes);
    const bool owned = RoleConfig::hasOwnedAllRole();
    buyLabel->setText(owned ? (saysBuy() ? "已购买" : "已解锁") : saysBuy() ? textOf("{:g}元购买人物礼包", yuan) : "解锁人物礼包");
    showMoneyNote(*labGiftPayAnnotate, owned || saysBuy() ? 0 : yuan);
}

void HeroPages::showMaxedRate(HeroId hero) {
    static constexpr int LEAST_RATE = 30, ABOVE_RATE = 70;  // percent
    const auto [rate, isNew] = maxedRates.try_emplace(hero);
    if (isNew)
        rate->second = Random::current().range(LEAST_RATE, ABOVE_RATE);
    labRate->setText(textOf("已有{}%的小伙伴已满级", rate->second));
}

std::string HeroPages::gainsOf(HeroId hero, int level) {
    const Row<Level> before = RoleConfig::getRoleLevelInfo(hero, level - 1), now = RoleConfig::getRoleLevelInfo(hero, level);
    if (level <= 1 || !before || !now)
        return "";
    const auto line = [&](int Level::* bar, const char* words) { return std::string((*now).*bar > (*before).*bar ? words : ""); };
    const std::string lines =
        line(&Level::attackLevel, "攻击提升\n") + line(&Level::defenseLevel, "防御提升\n") + line(&Level::lifeLevel, "生命提升\n");
    return lines.substr(0, lines.find_last_not_of('\n') + 1);
}

void HeroPages::describe(Description<HeroPages>& d) {
    FIELDS(d, halo, haloColours);
    CHILDREN(d, rlLeft, rlRight, rlInfo, rlUpgrade, rlButton, rlRoleFlags, rlArrow, wakeContent, platform, wakeUpIcon, normalPage, extraPage,
             rlPetFlag, btnUpgrade, rlNums, btnUnlock, btnCallRole, levelup, btnStartGame, startEffect, wakeup, superWakeup, lockSign, btnArena,
             labName, descGlass, labDesc, labUpgrade, labNums, wakeLabel, labPriceInMoney, labUnlockPayAnnotate, labCall, labUpgradeTitle,
             onekeyLabel, labSuperWakeup, labSuperWakeupPayAnnotate, buyLabel, labGiftPayAnnotate, labRate, spFloag, spRoleLogo, spPetLogo,
             spWeaponLogo, spWing, btnLevelUp, btnQuickUpgrade, unlockPrice, levelPrice, quickPrice, wakePrice, superWakePrice, property,
             propertyBefore, propertyAfter, growth, wakeTexts, m_tweenerPackage);
}
