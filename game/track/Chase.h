#pragma once
#include "engine/scene/Component.h"

// The thief whom the hero chases on some levels.
class Chase : public Component {
public:
    void Init();
    void SetStartPosition();
    void Logic(float dt);                                          // the hero calls it in each fixed step
    void WriteName(std::string_view move, std::string_view clip);  // "jump", "run", "slide"
    static void describe(Description<Chase>& d);
};
