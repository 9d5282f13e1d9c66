#pragma once
#include "game/ui/GameScreen.h"

// The activities of the distribution channel.
class UIChannelActivityMainPanel : public GameScreen<UIChannelActivityMainPanel> {
public:
    static constexpr const char* Name = "UIChannelActivityMainPanel";

    static void Show(bool /*forceToLucky*/) { open(); }
    void OnGetEgg(bool /*force*/) {}
    void Retry(bool force) { OnGetEgg(force); }
    static void describe(Description<UIChannelActivityMainPanel>& d);
};
