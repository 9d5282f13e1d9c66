#pragma once
#include "engine/scene/Component.h"
class Tween;
class UFO;

// Flies the saucer in whenever the map is shown, and passes the events of that flight on to it.
class UFOScript : public Component {
public:
    enum class State { None, In, Idle };
    State state = State::None;

    void TrueIn();
    void TrueHidden();
    void ResetValue() { state = State::None; }

    void enabled() override;
    static void describe(Description<UFOScript>& d);

private:
    Ref<UFO> script;
    Ref<Tween> flight;
};
