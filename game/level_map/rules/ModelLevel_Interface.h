#pragma once
#include "engine/base/Current.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"

// The level map's way to the rest of the game, and the player's stars.
//
//     ModelLevel_Interface::getInterface()->ShowTrainUI(false);
class ModelLevel_Interface : public Current<ModelLevel_Interface> {
public:
    // The connector that was registered last, or one that does nothing, if there is none or it was destroyed.
    static ModelLevel_Game_UI_Connector* getInterface() { return current().connector; }
    static void RegisterGame_UI_Connector(ModelLevel_Game_UI_Connector& conn);

    static int GetGameStars();  // won on the map or bought, in all
    static void AddStars(int add);

    static int getCurComplevelId();                       // the count of the item GameLevel: so many levels are open
    static void setCurComplevelId(int id, int gameType);  // opens the levels up to `id`; never closes one
    static int getCurBigLevelState(int index);            // the saved LockState of a chapter
    static std::string getCompleteKey(int type);
    static bool IsQuarleChannel();

    static void GameLevelDescPlay() { getInterface()->GameLevelDescPlay(false); }  // starts RunChoice::current()
    static void GameLevelEndLessPlay() { getInterface()->GameLevelDescPlay(true); }
    static void GameLevelOnBack() { getInterface()->GameLevelOnBack(); }
    static Receive_Data_structure GetCurLevelShowIndex(int type) { return getInterface()->GetCurLevelShowIndex(type); }

private:
    friend class ModelLevel_Game_UI_Connector;
    ModelLevel_Game_UI_Connector nobody;
    ModelLevel_Game_UI_Connector* connector = &nobody;
};
