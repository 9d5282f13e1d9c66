#pragma once
#include "game/ui/GameScreen.h"

class BigLevelItemUI;
class CustomGrid;

// The levels of the player's chapter as a list, as the map was before it was a map. Only the driver opens it.
class LevelListUI : public GameScreen<LevelListUI> {
public:
    static constexpr const char* Name = "LevelListPanel";
    void started() override;
    void refresh() override;
    static void describe(Description<LevelListUI>& d);

private:
    Ref<BigLevelItemUI> chapter;
    Ref<CustomGrid> grid;
};
