#include "game/prompts/NoteBuyWeaponUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/Tips.h"
#include "game/heroes/HeroDeals.h"
#include "game/heroes/HeroView.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/shop/PriceWords.h"
#include "game/ui/kit/CentredRow.h"
#include "game/weapons/WeaponIntent.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"

static constexpr int DEPTH = 2000;
static constexpr int LOG_HERO_FOR_WEAPON = 17;  // its kind in the spending log

static int topUpFor(const PayConfigItem& price, int itemId, int missing) {
    return price.priceInLess > 0 ? price.priceInLess : PurchasePolicy::fixedTopUp<10'000, 70>(price, itemId, missing);
}

void NoteBuyWeaponUI::Show(WeaponId weapon, const CallBack_Void& callback) {
    if (!WeaponConfig::FindWeaponOwner(weapon))
        return callback();
    NoteBuyWeaponUI& prompt = *open(max(DEPTH, Depth::onTop(0)));
    prompt.onCloseEvt = callback;
    prompt.Refresh(weapon);
}

void NoteBuyWeaponUI::setUp() { GameEventDispatcher::addListener(this, &NoteBuyWeaponUI::OnUpgradeEvent); }

void NoteBuyWeaponUI::Refresh(WeaponId id) {
    const WeaponProperty& weapon = *WeaponConfig::getWeaponVO(id);
    const Row<WeaponProperty> next = WeaponConfig::getWeaponVO(nextOf(id));
    const Row<WeaponLevelProperty> first = WeaponConfig::getWeaponLevelInfo(id, 1);
    const Row<SkillProperty> skill = SkillConfig::current().getSkill(weapon.skillId);
    curWeaponRoleId = WeaponConfig::FindWeaponOwner(id);
    view->show(curWeaponRoleId);
    spWeapon->setPicture(weapon.spriteName);
    spNextWeapon->setPicture(next ? next->spriteName : weapon.spriteName);
    labTitle->setText(weapon.weaponName);
    const std::string owner = textOf("这把武器在等它的主人：{}", ItemManager::instance->GetItem(curWeaponRoleId.value).name);
    labMsg->setText(LevelResult::withPromise(owner, curWeaponRoleId.value, true));
    labPower->setText(first ? textOf("+{:g}", first->powerAdd) : "");
    labSkill->setText(skill ? skill->skillName : "");
    labNextWeapon->setText(next ? next->weaponName : "已是最强");
    refresh();
}
void NoteBuyWeaponUI::refresh() {
    if (!curWeaponRoleId)
        return;
    const Row<PayConfigItem> price = HeroDeals::priceOfLevel(curWeaponRoleId, 1);
    unlock315Label->setText(currencyWords(price).empty() ? "解 锁" : "购 买");
    showCurrencyNote(*unlockPayLabel, price);
    face->layOut();
}

void NoteBuyWeaponUI::UnLockRole() {
    const Item& hero = ItemManager::instance->GetItem(curWeaponRoleId.value);
    if (hero.Count() > 0)
        return Back();
    buy(HeroDeals::priceOfLevel(curWeaponRoleId, 1), {.free = false, .tips = true, .topUp = topUpFor},
        {PayReason::Buy, hero.itemId, 1, LOG_HERO_FOR_WEAPON, PayPos::升级界面}, [&](Sale) {
            HeroDeals::grant(curWeaponRoleId);
            Tips::show(textOf("解锁 {} 成功", hero.name));
        });
}

void NoteBuyWeaponUI::OnUpgradeEvent(ItemUpgradeEvent& event) {
    if (ItemManager::instance->isA(event.itemId, "role"))
        Back();
}

void NoteBuyWeaponUI::Back() {
    if (!isOpen())
        return;
    hide();
    std::exchange(onCloseEvt, nullptr)();
}

void NoteBuyWeaponUI::describe(Description<NoteBuyWeaponUI>& d) {
    d.child("window/ribbon/labTitle", &NoteBuyWeaponUI::labTitle);
    d.child("skillRow/now", &NoteBuyWeaponUI::labSkill).child("powerRow/now", &NoteBuyWeaponUI::labPower);
    d.child("nextRow/now", &NoteBuyWeaponUI::labNextWeapon).child("nextRow/icon", &NoteBuyWeaponUI::spNextWeapon);
    CHILDREN(d, labMsg, unlockPayLabel, unlock315Label, spWeapon, face, view);
    MESSAGES(d, UnLockRole, Refuse);
}
