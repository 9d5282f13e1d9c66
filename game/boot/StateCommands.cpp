#include "game/boot/StateCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"

static int itemOf(const Driver::Arguments& given) {
    const int id = int(given.number(0));
    require(ItemManager::instance->has(id), "no item %g", id);
    return id;
}
static Json valueOf(G_DataType cell) {
    const G_Data& data = GameDataManager::getData(cell);
    return data.mType == G_ValueType::String ? Json(data.sVal) : data.iVal == 0 && data.fVal != 0 ? Json(double(data.fVal)) : Json(data.iVal);
}

void addStateCommands(Driver& driver) {
    using Given = const Driver::Arguments&;
    driver.add("item", [](Given given) {
        const int id = itemOf(given);
        return Json::object().with("id", id).with("count", ItemManager::instance->count(id)).with("level", ItemManager::instance->level(id));
    });
    driver.add("cell", [](Given given) {
        const int cell = int(given.number(0));
        return Json::object().with("cell", cell).with("value", valueOf(G_DataType(cell)));
    });
    driver.add("give", [](Given given) {
        ItemManager::instance->AddItem(itemOf(given), int(given.number(1)));
        return Driver::ok();
    });
}
