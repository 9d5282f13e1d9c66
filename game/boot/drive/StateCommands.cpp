#include "game/boot/drive/StateCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/Model.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "game/core/FileUtil.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Payments.h"
#include "game/core/Purchase.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/LevelEnergy.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/older/Older.h"
#include "game/older/progress/Equipment.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <map>
#include <memory>
#include <set>

static int itemOf(const Driver::Arguments& given, int word = 0) {
    const int id = int(given.number(word));
    require(ItemManager::instance->has(id), "no item %g", id);
    return id;
}
static Row<PayConfigItem> priceOf(const Driver::Arguments& given) {
    const int id = int(given.number(0));
    const Row<PayConfigItem> price = PayManager::getConfig(id);
    require(bool(price), "no price %g", id);
    return price;
}
static Json valueOf(G_DataType cell) {
    const G_Data& data = GameDataManager::getData(cell);
    return data.mType == G_ValueType::String ? Json(data.sVal) : data.iVal == 0 && data.fVal != 0 ? Json(double(data.fVal)) : Json(data.iVal);
}

// The older menus have a wallet, skills and equipment of their own.
static void addOlderBelongings(Json& all) {
    NimUIInterface& ui = *NimUIInterface::instance;
    for (int currency = 0; currency <= int(UICurrencyType::Pony_roll6); ++currency)
        all.set(textOf("older currency {}", currency), ui.GetPlayerCurrency(UICurrencyType(currency)));
    for (int hero = 0; hero < StoredProgress::HEROES; ++hero) {
        for (int slot = 0; slot < Older::SLOTS; ++slot)
            all.set(textOf("older skill {}.{}", hero, slot),
                    textOf("{} at {}", int(ui.getHeroSkillType(hero, slot)), ui.getHeroSkillLevel(hero, slot)));
        for (int index = 0; index < Older::EQUIPMENTS; ++index) {
            const Equipment equipment{hero, index};
            all.set(textOf("older equipment {}.{}", hero, index), equipment.claimed() ? "claimed" : equipment.complete() ? "complete" : "open");
        }
    }
}
// Weapons and pets rise in steps that are paid for one by one.
static int stepsTaken(const Item& item) {
    if (const Row<Pet> pet = PetManager::getPet(PetId(item.itemId)))
        return pet->getSecondLevel(item.Level());
    const Row<WeaponLevelProperty> level = item.tag == "weapon" ? WeaponConfig::getWeaponLevelInfo(WeaponId(item.itemId)) : nullptr;
    return level ? level->alreadyUpgradeTimes : 0;
}
static Json belongings() {
    Json all = Json::object()
                   .with("stars", ModelLevel_Interface::GetGameStars())
                   .with("endless energy", LevelEnergy::isEndless())
                   .with("days of the privilege", std::max(DataController::instance->getVIPDaysRemain() + 1, 0));
    for (const Item* item : ItemManager::instance->getItems())
        all.set(textOf("item {}", item->itemId), textOf("{} at {}.{}", item->Count(), item->Level(), stepsTaken(*item)));
    addOlderBelongings(all);
    return all;
}

namespace {
// Adds up what is spent.
class Ledger {
public:
    Ledger() { GameEventDispatcher::addListener(this, &Ledger::onItem); }
    ~Ledger() { GameEventDispatcher::removeListener(this, &Ledger::onItem); }
    Json close() {
        const double yuan = Payments::current().yuanPaid;
        Json all = Json::object().with("yuan", yuan - std::exchange(yuanBefore, yuan));
        for (const auto& [item, count] : std::exchange(spent, {}))
            all.set(textOf("item {}", item), count);
        return all;
    }

private:
    void onItem(ItemCountChangeEvent& event) {
        if (event.isConsume && event.needSendLog)  // else it only moves from one purse to another
            spent[event.itemId] -= event.nums;
    }
    std::map<int, int> spent;
    double yuanBefore = Payments::current().yuanPaid;
};
}  // namespace

using Given = const Driver::Arguments&;

static void addPriceCommands(Driver& driver) {
    driver.add("payments", "all that was spent since the last time, and money in yuan",
               [ledger = std::make_shared<Ledger>()](Given) { return ledger->close(); });
    driver.add("price ID", "a row of the price table", [](Given given) {
        const Row<PayConfigItem> price = priceOf(given);
        return Json::object()
            .with("id", price->id)
            .with("coins", price->priceInCoin)
            .with("diamonds", price->priceInDiamond)
            .with("yuan", double(price->priceInMoney));
    });
    driver.add("reload TABLE", "reads a table again, as after an update has put a newer copy below files/XML in the data folder", [](Given given) {
        FileUtil::ReloadConfig(given.text(0));
        return Driver::ok();
    });
    driver.add("buy PRICE ITEM", "buys one of an item at that price", [](Given given) {
        const Row<PayConfigItem> price = priceOf(given);
        const int item = itemOf(given, 1);
        return Driver::ok(sold(buy(price, {}, {PayReason::Buy, item, 1}, [=](Sale) { ItemManager::instance->AddItem(item, 1); })));
    });
}

static Json modelsShown(const std::string& beginning) {
    std::set<std::string> names;
    Stage::current().root().eachBelow<Model>(
        [&](const Model& shown) {
            if (shown.model.starts_with(beginning))
                names.insert(shown.model);
        },
        false);
    Json list = Json::list();
    for (const std::string& name : names)
        list.add(name);
    return Json::object().with("models", list);
}

void addStateCommands(Driver& driver) {
    driver.add("belongings", "all that the player owns, each as a count, or as COUNT at LEVEL.STEPS", [](Given) { return belongings(); });
    driver.add("models BEGINNING", "the shown models whose names begin so, such as heroes/hero",
               [](Given given) { return modelsShown(given.text(0)); });
    driver.add("item ID", "the owned count and level of an item", [](Given given) {
        const int id = itemOf(given);
        return Json::object().with("id", id).with("count", ItemManager::instance->count(id)).with("level", ItemManager::instance->level(id));
    });
    driver.add("seed NUMBER", "the random numbers that follow, as after a start with that seed", [](Given given) {
        Random::current().setSeed(std::uint64_t(given.number(0)));
        return Driver::ok();
    });
    driver.add("cell NUMBER", "a value of the game's typed data", [](Given given) {
        const int cell = int(given.number(0));
        if (given.count() > 1)
            GameDataManager::setVal(G_DataType(cell), int(given.number(1)));  // "cell 97 0" sets it
        return Json::object().with("cell", cell).with("value", valueOf(G_DataType(cell)));
    });
    driver.add("give ID COUNT", "adds to an item", [](Given given) {
        ItemManager::instance->AddItem(itemOf(given), int(given.number(1)));
        return Driver::ok();
    });
    driver.add("pet ID [LEVEL]", "gives a pet, raises it to that level and takes it along", [](Given given) {
        const PetId pet(itemOf(given));
        require(bool(PetManager::getPet(pet)), "no pet %g", pet.value);
        PetManager::QuickUpgradePet(pet, int(given.number(1, 1)));
        PetManager::ActivatePet(pet);
        return Driver::ok();
    });
    driver.add("author TEMPLATE OPERATION", "runs the tool on a template of hero figures: Parse writes their records, Format checks names",
               [](Given given) {
                   const Ref<Node> bench = Templates::current().copy(given.text(0), Stage::current().root());
                   require(bool(bench), "no template %s", given.text(0).c_str());
                   bench->send(given.text(1));
                   bench->destroy();
                   return Driver::ok();
               });
    driver.add("upgrade ID LEVEL", "raises an item to a level", [](Given given) {
        ItemManager::instance->UpgradeItemTo(itemOf(given), int(given.number(1)));
        return Driver::ok();
    });
    addPriceCommands(driver);
}
