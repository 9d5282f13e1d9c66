#pragma once
#include "game/ui/GameScreen.h"

// Offers a prop during a run.
class NoticeBuyPropUI : public GameScreen<NoticeBuyPropUI> {
public:
    static constexpr const char* Name = "NoticeBuyPropUI";

    static void Show(int /*propId*/, int /*nums*/) { open(Depth::onTop()); }
    static void describe(Description<NoticeBuyPropUI>& d);
};
