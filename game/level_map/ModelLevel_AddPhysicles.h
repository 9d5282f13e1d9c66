#pragma once
#include "engine/scene/Component.h"
#include "game/level_map/rules/LevelEnergy.h"

// Sells energy: ten points, or the pass with which levels cost nothing.
//
//     UIManager::instance->ShowPanel(ModelLevel_AddPhysicles::Name, 250);
class ModelLevel_AddPhysicles : public Component {
public:
    static constexpr const char* Name = "AddPhysiclePanel";
    static constexpr int MaxPHY = LevelEnergy::MaxPHY;
    static bool isEndless() { return LevelEnergy::isEndless(); }
};
