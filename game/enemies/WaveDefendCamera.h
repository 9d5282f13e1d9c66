#pragma once
#include "game/core/Callback.h"
#include "engine/scene/Component.h"

// Shows the first stop of the wave lesson.
class WaveDefendCamera : public Component {
public:
    void OnStart(CallBack_Void releaseSkill, CallBack_Void createEnemy, CallBack_Void stoneTutorial);
    static void describe(Description<WaveDefendCamera>& d);
};
