#pragma once
#include "engine/scene/Component.h"

// Receives the messages with which the publisher's web pages lead the player to a screen of the game. Each method is
// called by the message of its name.
class ActivitysInterface : public Component {
public:
    void PimletGoClassicMode();  // from the title only
    void GoLuckyPanel();
    void LoginPlrSuccess();
    void created() override;
    static void describe(Description<ActivitysInterface>& d);
};
