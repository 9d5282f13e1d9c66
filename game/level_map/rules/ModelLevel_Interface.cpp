/*
 * Connects the level map with the screens and keeps the star total in the preferences, while the
 * count of open levels is the item GameLevel. The connector in use is never null: it falls back to
 * `nobody`.
 */
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "engine/base/Text.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/TarnellSDK.h"

static constexpr const char* KEY_STARS = "gameStars";
static constexpr int MOST_COUNTED = 148;  // levels

ModelLevel_Game_UI_Connector::~ModelLevel_Game_UI_Connector() {
    // Only the connector in use resets the pointer; one that a later registration replaced must
    // leave its successor alone. The interface itself may be gone by then.
    if (ModelLevel_Interface::present() && ModelLevel_Interface::current().connector == this)
        ModelLevel_Interface::current().connector = &ModelLevel_Interface::current().nobody;
}
void ModelLevel_Interface::RegisterGame_UI_Connector(ModelLevel_Game_UI_Connector& conn) { current().connector = &conn; }

int ModelLevel_Interface::GetGameStars() { return ScrambledPreferences::GetInt(KEY_STARS); }
void ModelLevel_Interface::AddStars(int add) { ScrambledPreferences::Save(KEY_STARS, sumWithin(GetGameStars(), add)); }

int ModelLevel_Interface::getCurComplevelId() { return ItemManager::instance->count(ItemID::GameLevel); }
void ModelLevel_Interface::setCurComplevelId(int id, int) {
    // An id beyond the limit is ignored, not cut down. With 5 counted, id 8 adds 3.
    if (id <= MOST_COUNTED && id >= getCurComplevelId())
        ItemManager::instance->AddItem(ItemID::GameLevel, id - getCurComplevelId());
}
int ModelLevel_Interface::getCurBigLevelState(int index) { return ScrambledPreferences::GetInt(textOf("BigLevelState_{}", index), -1); }
std::string ModelLevel_Interface::getCompleteKey(int type) { return ScrambledPreferences::GetKey(textOf("ComplevelCount_{}", type)); }
bool ModelLevel_Interface::IsQuarleChannel() { return TarnellSDK::IsQuarleChannel(); }
