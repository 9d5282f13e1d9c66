#include "engine/data/Json.h"
#include "game/activities/rules/ExchangeItem.h"
#include "game/activities/rules/Lottery.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PendingRewards.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/events/rules/OnlineRewardData.h"
#include "game/events/rules/QuenthVO.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/events/rules/WantedPet.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/rules/OpenEggData.h"
#include "game/pets/rules/PetRewardManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/store/ShopItem.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include "tests/game/activities/ActivityFixture.h"
#include <algorithm>
#include <doctest/doctest.h>
#include <set>
#include <utility>

namespace {
using Things = std::vector<ItemStack>;

// Walks through what the tables promise, and plays for it. A row whose things never come is kept in `broken`.
// What lies on a road, falls from the money tree or is won in a battle is collected by the played tests.
struct Promises : ActivityFixture {
    template <class T> static inline const std::vector<T> NONE;
    static constexpr int MANY = 500;  // draws, in which each prize of at least one percent comes up
    static constexpr int FINDS = 20;  // so many rewards, and what is collected piece by piece can be exchanged
    const DatasClass& map = *ModelLevel_ReadDatas::Alldata;
    std::map<int, int> arrived;  // by item, in the present try
    std::map<int, int> found;    // by item: the most that one reward of any way of playing has brought
    std::set<std::string> broken;
    std::set<std::string> second;  // heroes, pets and weapons that came although the player had them

    Promises() {
        settings.set("payments=grant");
        GameEventDispatcher::addListener(this, &Promises::OnItem);
    }
    ~Promises() { GameEventDispatcher::removeListener(this, &Promises::OnItem); }
    void OnItem(ItemCountChangeEvent& event) {
        if (event.nums <= 0)
            return;
        arrived[event.itemId] += event.nums;
        const Item& item = ItemManager::instance->GetItem(event.itemId);
        if (item.Count() > 1 && (item.tag == "role" || item.tag == "pet" || item.tag == "weapon"))
            second.insert(item.name);
    }

    static std::map<int, int> counted(const Things& things) {
        std::map<int, int> all;
        for (const ItemStack& thing : things)
            all[thing.itemId] += thing.count;
        return all;
    }
    void note(const std::map<int, int>& reward) {
        for (const auto& [item, count] : reward)
            found[item] = std::max(found[item], count);
    }
    void possible(const std::string& row, bool comes) {
        if (!comes)
            broken.insert(row);
    }
    void promised(const std::string& row, const Things& things, const std::function<void()>& play) {
        const std::map<int, int> all = counted(things);
        arrived.clear();
        play();
        possible(row, !all.empty() && std::ranges::all_of(all, [&](const auto& thing) { return arrived[thing.first] >= thing.second; }));
        note(arrived);
    }
    // One group of several is drawn: all of them come in time.
    void drawn(const std::string& row, const std::vector<Things>& groups, const std::function<Things()>& draw) {
        const auto text = [](const Things& things) {
            std::string words;
            for (const ItemStack& thing : things)
                words += textOf(" {}x{}", thing.count, ItemManager::instance->GetItem(thing.itemId).name);
            return words;
        };
        std::set<std::string> seen;
        for (int i = 0; i < MANY; ++i)
            seen.insert(text(draw()));
        for (const Things& group : groups) {
            possible(row + text(group), seen.contains(text(group)));
            note(counted(group));
        }
    }
    Things things(const std::vector<int>& drops) const {
        Things all;
        for (const DropItem& drop : map.drops(drops))
            all.push_back({drop.Item_ID, drop.Item_num});
        return all;
    }

    // --- The ways of playing ---

    void win(const LittleLevelData& level) {
        ModelLevel_Interface::AddStars(3);  // the levels before it
        GameDataManager::setVal(G_DataType::Game_Level_Type, 0);
        GameDataManager::setVal(G_DataType::Game_Result, 1);
        GameDataManager::setVal(G_DataType::Tmp_Data1, map.conditions.row(level.levelConditionsIds.back())->Condition_Value);
        LevelResult::finish(level).addVipRewards(level);
        PendingRewards::collectAll();
    }
    void levels() {
        for (const LittleLevelData* level : map.littleDatas()) {
            Things all;
            for (const std::vector<int>& star : level->levelRewardIds)
                std::ranges::copy(things(star), std::back_inserter(all));
            if (const Row<LevelGiftInfo> gift = map.GetGiftInfo(level->levelGift))
                std::ranges::copy(things(gift->rewardIds), std::back_inserter(all));
            promised(textOf("level {}", level->id), all, [&] { win(*level); });
            note(counted(things(level->curDropItemIds)));  // on its road, where check_levels finds it
        }
        for (int vip = 1; vip <= VipManager::instance->getVIPLevelNumber(); ++vip) {
            VipManager::instance->VipLevelUpToLevel(vip);
            promised(textOf("each day of VIP {}", vip), VipManager::instance->getVIPShowMessage(vip).dailyRewards,
                     [] { VipManager::instance->getVipDailyReward(); });
            for (const LittleLevelData* level : map.littleDatas())
                if (vip <= int(level->vipRewardIds.size()))
                    promised(textOf("level {} for VIP {}", level->id, vip), things(level->vipRewardIds[std::size_t(vip - 1)]), [&] { win(*level); });
        }
    }
    void logins() {
        SevenDayLoginManager& days = *SevenDayLoginManager::instance;
        for (int day = 1; day <= 2 * SevenDayLoginManager::WEEK; ++day) {
            days.ResetData();
            const SevenDayRewardVO reward = *days.GetSevenDayRewardVO(day);
            const bool weapon = day == SevenDayLoginManager::WEEK;  // the page shows it in place of the table's row
            promised(textOf("login day {}", day),
                     {weapon ? ItemStack{SevenDayLoginManager::SPECIAL_WEAPON, 1} : ItemStack{reward.ItemId, reward.nCount}},
                     [&] { days.claim(false); });
            clock.pass(24 * 3600);
        }
        Table<OnlineRewardData> online{"Online_Reward_Config", NONE<OnlineRewardData>, &OnlineRewardData::index, &OnlineRewardData::anaylseData};
        for (const OnlineRewardData& row : online.rows()) {
            drawn(textOf("online reward {}:", row.index), row.onlineRewards, [&] { return row.getRewards(); });
            drawn(textOf("double online reward {}:", row.index), row.onlineDoubleRewards, [&] { return row.getDoubleRewards(); });
        }
    }
    void eggs() {
        PetRewardManager& eggs = PetRewardManager::current();
        for (const OpenEggFrom from : {OpenEggFrom::Exchange_Pet, OpenEggFrom::Weapon_Page, OpenEggFrom::Role_Fragment, OpenEggFrom::Evolue_Pet}) {
            std::vector<Things> prizes;
            for (const ItemStack& prize : eggs.getOpenEggInfo(from).EggItems)
                prizes.push_back({prize});
            drawn(textOf("normal egg {}:", int(from)), prizes, [&] { return Things{eggs.GetEggReward(from)}; });
        }
        const auto packs = [&](const std::string& row, const OpenEggData::Packs& all, const OpenEggParam& request) {
            std::vector<Things> sorted;
            const auto inOrder = [](Things pack) {
                std::ranges::sort(pack, {}, [](const ItemStack& thing) { return std::pair(thing.itemId, thing.count); });
                return pack;
            };
            for (const EggRewardPack& pack : all)
                sorted.push_back(inOrder(EggRewardPack(pack).getItems()));
            drawn(row, sorted, [&, draws = 0]() mutable {
                OpenEggParam asked = request;  // a weapon's pack is that after those which the hero has
                if (request.from == OpenEggFrom::Weapon_Page)
                    asked.fragmentId = draws++ % int(all.size() - 1);
                return inOrder(eggs.openPack(asked, request.from == OpenEggFrom::Weapon_Page && draws % 7 == 0));
            });
        };
        const OpenEggData& data = eggs.GetOpenEggData();
        constexpr int FRAGMENT = -1;  // in a pack: that of the pet who is wanted
        for (const auto& [pet, all] : data.m_PetRewardPacks) {
            packs(textOf("egg for pet {}:", pet), all, {.from = OpenEggFrom::Exchange_Pet, .requireItemId = pet, .fragmentId = FRAGMENT});
            note({{WantedPet::eggFor(PetId(pet)).fragmentId, std::exchange(found[FRAGMENT], 0)}});
        }
        for (const auto& [hero, all] : data.m_WeaponRewardPacks)
            packs(textOf("egg for a weapon of hero {}:", hero), all, {.from = OpenEggFrom::Weapon_Page, .requireItemId = hero});
        packs("egg for heroes:", data.m_roleEggRewardPacks, {.from = OpenEggFrom::Role_Fragment, .fragmentId = -1});
    }
    void wheels() {
        const Lottery lottery;
        for (std::size_t slot = 0; slot < lottery.prizes().size(); ++slot)
            possible(textOf("slot {} of the wheel", slot), lottery.odds().at(slot) >= 1);
        Json activities;
        REQUIRE(Json::read(files.text("content/service/activities.json"), activities));
        const Json& slots = activities["list"][0]["config"]["luckyWheel"];
        for (int slot = 0; slot < slots.size(); ++slot)
            possible("the channel's wheel: " + slots[slot]["name"].text(), activities["odds"][slot].integer() >= 1 && slots[slot]["isInGame"].flag());
    }
    void holidayBoss() {
        NewYearActivityManager& boss = NewYearActivityManager::current();
        for (int level = 0; const Row<QuenthVO> row = boss.GetQuenthVOByIndex(level + 1); ++level) {
            const auto stacks = [](const std::vector<QuenthRwdVO>& rewards) {
                Things all;
                for (const QuenthRwdVO& reward : rewards)
                    all.push_back({reward.ID, reward.Num});
                return all;
            };
            std::vector<Things> groups;
            for (const std::vector<QuenthRwdVO>& group : row->vecRewardLsts)
                groups.push_back(stacks(group));
            drawn(textOf("holiday boss {}:", level + 1), groups, [&] {
                boss.setCurQuenthLevel(level);
                const Things chest = stacks(boss.GetCurQuenthRwdVO());
                PendingRewards::collect(boss.settle(true, 0));
                return chest;
            });
        }
    }
    void partner() {
        const Hollin_ReadDatas& page = Hollin_ReadDatas::current();
        for (const Hollin_Exclusive_Reward::Group& group : page.hollinExclusiveReward()->rewardItems)
            for (std::size_t i = 0; i < group.drops.size(); ++i)
                possible(textOf("the partner's daily gift, drop {}", group.drops[i]), group.weights[i] >= 1);
        promised("the partner's chain", things(page.hollinExclusiveMission()->rewardItem), [&] {
            LevelResult::keep(map.drops(page.hollinExclusiveMission()->rewardItem));
            PendingRewards::collectAll();
        });
    }
    void codes() {
        Json all;
        REQUIRE(Json::read(files.text("content/service/codes.json"), all));
        const std::string pages = files.text("content/service/pages.json");
        for (int code = 0; code < all.size(); ++code) {
            possible("a page that names the code " + all.keyAt(code), pages.find("[d8431f]" + all.keyAt(code) + "[-]") != pages.npos);
            Things gift;
            for (int i = 0; i < all[code].size(); ++i) {
                const std::string entry = all[code][i].text();  // "1_item_count"
                std::ranges::copy(itemStacksOf(entry.substr(entry.find('_') + 1), "codes.json"), std::back_inserter(gift));
            }
            promised("code " + all.keyAt(code), gift, [&] {
                TarnellSDK::getCDKeyData(all.keyAt(code));
                seconds(2);
            });
        }
    }
    void shop() {
        Table<ShopItem> offers{"shopConfig", NONE<ShopItem>, &ShopItem::id, &ShopItem::broken};
        for (const ShopItem& offer : offers.rows())
            if (offer.type == ShopItem::NORMAL)
                promised("shop: " + offer.name, {{offer.itemID, offer.nums}}, [&] { offer.take(); });
    }

    // --- What is counted as "x of y", or paid in things that must be found ---

    void exchanges() {
        Table<ExchangeItem> offers{"exchange_config", NONE<ExchangeItem>, nullptr, &ExchangeItem::broken};
        for (const ExchangeItem& offer : offers.rows()) {
            possible(textOf("what {} of item {} are exchanged for", offer.amount, offer.itemId), found[offer.itemId] * FINDS >= offer.amount);
            give(offer.itemId, offer.amount);
            promised(textOf("exchange for item {}", offer.rewardItemId), {{offer.rewardItemId, 1}}, [&] { offer.exchange(); });
        }
    }
    void pricesInFragments() {
        Table<PayConfigItem> prices{"pay_config", NONE<PayConfigItem>, &PayConfigItem::id};
        for (const PayConfigItem& price : prices.rows())
            if (price.priceInFragment > 0)
                possible(textOf("price {} in {}", price.id, ItemManager::instance->GetItem(price.buyInFragmentId).name),
                         found.contains(price.buyInFragmentId));
        for (const WeaponEnchantConfig& weapon : WeaponEnchantManager::instance->getConfigs())
            possible(textOf("enchanting weapon {}", weapon.WeaponId), found.contains(weapon.costFragmentId));
    }
    void cups() {
        for (int day = 0; day < 10; ++day) {
            serverSays(textOf(R"("datetime": "{}")", Clock::now().text()));
            PrizeCupDataManager::instance->initLoginDateData();
            clock.pass(24 * 3600);
        }
        Goods::ownAllHeroes();
        Goods::ownAllPets();
        for (const int item : {int(ItemID::Role1), int(ItemID::Pet1)})
            ItemManager::instance->UpgradeItemTo(item, 6);
        for (const int weapon : {1100, 1101})
            own(weapon, 5);
        own(1200, 501);  // the first enchantment, at its end
        for (const PrizeCupVO& cup : PrizeCupDataManager::instance->vecPrizeCupVO())
            possible("cup: " + cup.Title, cup.IsDone());
        for (int tier = 0; tier < PrizeCupDataManager::TIERS; ++tier) {
            const int cups = PrizeCupDataManager::getRwdNeedCupNum(tier);
            possible(textOf("the gift for {} cups", cups),
                     PrizeCupDataManager::instance->isRwdGettable(tier) && PrizeCupDataManager::getPrizeCupReward(cups).Item_ID != ItemID::None);
        }
    }
};

// What no way of playing brings, and why the game may promise it all the same.
const std::map<std::string, std::string> REASONS = {
    {"the gift for 20 cups", "a real gift, which nobody sends"},
};
}  // namespace

TEST_CASE_FIXTURE(Promises, "what the tables promise comes, and what isn't reached has a reason") {
    levels();
    logins();
    eggs();
    wheels();
    holidayBoss();
    partner();
    codes();
    shop();
    pricesInFragments();
    cups();
    Goods::ownAllPets();  // their fragments can be exchanged then
    exchanges();
    for (const std::string& row : broken)
        CHECK_MESSAGE(REASONS.contains(row), row);
    for (const auto& [row, reason] : REASONS)
        CHECK_MESSAGE(broken.contains(row), row, " comes now: it needs no reason any more");
}

TEST_CASE_FIXTURE(Promises, "a hero, pet or weapon that the player has is no prize") {
    Goods::ownAllHeroes();
    Goods::ownAllPets();
    for (const Item* item : ItemManager::instance->getItemsByTag("weapon"))
        give(item->itemId, 1);
    levels();
    logins();
    holidayBoss();
    partner();
    codes();
    shop();
    exchanges();
    for (const std::string& name : second)
        CHECK_MESSAGE(second.empty(), name);
}
