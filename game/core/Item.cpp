#include "game/core/Item.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char *KEY_COUNT = "itemNum", *KEY_LEVEL = "itemLevel";
static constexpr int NEW_COUNT = 0, NEW_LEVEL = 1;

// Items are scrambled once more than other saved values.
static int saved(const char* key, int item, int otherwise) {
    const std::string text = PlayerUtils::GetString(key + std::to_string(item));
    return text.empty() ? otherwise : intOf(MD5Code::Decode(text));
}
static void save(const char* key, int item, int value) { PlayerUtils::Save(key + std::to_string(item), MD5Code::Encode(std::to_string(value))); }

// A damaged or edited save can hold less. The tables of levels have no row for that, and no battle could begin.
int Item::possibleLevel(int value) const {
    const bool fights = tag == "role" || tag == "weapon" || tag == "pet";
    return fights ? std::max(value, NEW_LEVEL) : value;
}

void Item::Init() {
    count = saved(KEY_COUNT, itemId, NEW_COUNT);
    level = possibleLevel(saved(KEY_LEVEL, itemId, NEW_LEVEL));
}
void Item::InitOld() {
    count = ScrambledValues::GetInt(KEY_COUNT + std::to_string(itemId), NEW_COUNT);
    level = possibleLevel(ScrambledValues::GetInt(KEY_LEVEL + std::to_string(itemId), NEW_LEVEL));
}
void Item::Save() const {
    save(KEY_COUNT, itemId, count);
    save(KEY_LEVEL, itemId, level);
}
void Item::describe(Description<Item>& d) { FIELDS(d, itemId, name, spriteName, price, description, commond, tag, quality); }
