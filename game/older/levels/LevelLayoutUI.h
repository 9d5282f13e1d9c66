#pragma once
#include "game/ui/GameScreen.h"

class ModelLevelPosition;

// For developers: the map's trail with stones that can be dragged. Closing it logs their places, to be copied into
// ModelLevelPosition.h. Only the driver opens it.
class LevelLayoutUI : public GameScreen<LevelLayoutUI> {
public:
    static constexpr const char* Name = "LevelLayoutPanel";
    void OnClose() override;
    void setUp() override;
    static void describe(Description<LevelLayoutUI>& d);

private:
    Ref<ModelLevelPosition> layout;
};
