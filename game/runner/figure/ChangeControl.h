#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;

// Drives a transformed form that has a model and clips of its own: it runs or jumps on request.
// A clip that is already playing goes on.
class ChangeControl : public Component {
public:
    std::string runName = "run", jumpName = "jump";
    Ref<ClipPlayer> ani;

    void PlayRun();
    void PlayJump();
    static void describe(Description<ChangeControl>& d);
};
