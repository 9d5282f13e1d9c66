#pragma once
#include "engine/scene/Component.h"

// Tells the player when the saved game has been restored from its copy or had to be written again, and for as long as it
// can't be written.
// It is part of the boot scene.
class SaveWatcher : public Component {
public:
    void started() override;
    void interfaceStep(float dt) override;
    static void describe(Description<SaveWatcher>& d);

private:
    bool wasFailing = false;
    int rescues = 0;
    float untilReminder = 0;  // seconds
};
