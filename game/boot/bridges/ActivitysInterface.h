#pragma once
#include "engine/scene/Component.h"

// Where the pages of the publisher's services send the player into the game. Its operations are their messages.
class ActivitysInterface : public Component {
public:
    void PimletGoClassicMode();  // from the title only
    void GoLuckyPanel();
    void LoginPlrSuccess();
    void created() override;
    static void describe(Description<ActivitysInterface>& d);
};
