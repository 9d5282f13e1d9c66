#pragma once
#include "engine/scene/Component.h"
class Label;
class NimAnimation;

// A note bubble: a text on `rlContent`, which comes and goes with the animation `aniam`, or at once without one.
struct NoteInfo {
    Ref<Node> rlContent;
    Ref<Label> labMsg;
    Ref<NimAnimation> aniam;

    void show(std::string_view msg) const;
    void hide() const;
    static void describe(Description<NoteInfo>& d);
};
