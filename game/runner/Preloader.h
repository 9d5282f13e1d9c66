#pragma once
#include "engine/scene/Component.h"

class Routine;

// Fills the ObjectPool beside which it stands while a level loads: `LevelLoader`.
class Preloader : public Component {
public:
    float progress = 0;  // of the loading; 1: done
    virtual Routine loadLevel() = 0;
    virtual Routine loadExtras(std::string info) = 0;  // takes the progress from where it stands towards 1
    virtual Routine swapScene() = 0;                   // the old scene's things make way for the new one's
    static void describe(Description<Preloader>& d);
};
