#pragma once
#include "game/ui/GameScreen.h"

// The rules of the anniversary competition. They stand in the layout.
class UIActivityAbout : public GameScreen<UIActivityAbout> {
public:
    static constexpr const char* Name = "UIActivityAbout";

    static void Show() { open(); }
    static void describe(Description<UIActivityAbout>& d);
};
