#include "game/core/Item.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"

static constexpr const char *KEY_COUNT = "itemNum", *KEY_LEVEL = "itemLevel";
static constexpr int NEW_COUNT = 0, NEW_LEVEL = 1;

// Items are scrambled once more than other saved values.
static int saved(const char* key, int item, int otherwise) {
    const std::string text = PlayerUtils::GetString(key + std::to_string(item));
    return text.empty() ? otherwise : intOf(MD5Code::Decode(text));
}
static void save(const char* key, int item, int value) { PlayerUtils::Save(key + std::to_string(item), MD5Code::Encode(std::to_string(value))); }

void Item::Init() {
    count = saved(KEY_COUNT, itemId, NEW_COUNT);
    level = saved(KEY_LEVEL, itemId, NEW_LEVEL);
}
void Item::InitOld() {
    count = ScrambledValues::GetInt(KEY_COUNT + std::to_string(itemId), NEW_COUNT);
    level = ScrambledValues::GetInt(KEY_LEVEL + std::to_string(itemId), NEW_LEVEL);
}
void Item::Save() const {
    save(KEY_COUNT, itemId, count);
    save(KEY_LEVEL, itemId, level);
}
void Item::describe(Description<Item>& d) { FIELDS(d, itemId, name, spriteName, price, description, commond, tag, quality); }
