#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/core/Counting.h"
#include "game/core/PlayerUtils.h"

static constexpr const char* KEY_STARS = "gameStars";

ModelLevel_Game_UI_Connector::~ModelLevel_Game_UI_Connector() {
    if (ModelLevel_Interface::present() && ModelLevel_Interface::current().connector == this)
        ModelLevel_Interface::current().connector = &ModelLevel_Interface::current().nobody;
}
void ModelLevel_Interface::RegisterGame_UI_Connector(ModelLevel_Game_UI_Connector& conn) { current().connector = &conn; }

int ModelLevel_Interface::GetGameStars() { return ScrambledPreferences::GetInt(KEY_STARS); }
void ModelLevel_Interface::AddStars(int add) { ScrambledPreferences::Save(KEY_STARS, sumWithin(GetGameStars(), add)); }
