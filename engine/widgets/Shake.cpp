#include "engine/widgets/Shake.h"
#include "engine/scene/Description.h"
#include <cmath>

static constexpr float ROUNDING = 0.0005f;  // seconds

Shake& Shake::position(Node& node, Vec3 amount, float seconds) { return begin(node, false, amount, seconds); }
Shake& Shake::turn(Node& node, Vec3 degrees, float seconds) { return begin(node, true, degrees, seconds); }

Shake& Shake::begin(Node& node, bool turns, Vec3 amount, float seconds) {
    Shake* shake = nullptr;
    for (Component* component : node.parts())
        if (component->alive() && component->is(typeOf<Shake>) && static_cast<Shake*>(component)->turns == turns)
            shake = static_cast<Shake*>(component);
    if (!shake)
        shake = node.add<Shake>().get();
    shake->stop();
    shake->turns = turns;
    shake->amount = amount;
    shake->seconds = seconds;
    shake->at = 0;
    shake->restPlace = shake->shownPlace = node.localPosition();
    shake->restTurn = shake->shownTurn = node.localTurn();
    shake->finished.clear();
    shake->switchOn(true);
    return *shake;
}
void Shake::stop() {
    show({});
    switchOn(false);
}

// Between -1 and 1, faster than the eye follows. It avoids Random, whose sequence must not depend on the frame rate.
static float tremble(float seconds, float axis) { return 0.6f * std::sin(107 * seconds + axis) + 0.4f * std::sin(181 * seconds + 2 * axis); }

void Shake::animationStep(float dt) {
    at += dt;
    if (at >= seconds - ROUNDING) {
        stop();
        finished.call(*this);
        return;
    }
    const float left = 1 - at / seconds;
    show(amount * Vec3{tremble(at, 1), tremble(at, 2), tremble(at, 3)} * left);
}
void Shake::show(Vec3 offset) {
    if (turns) {
        if (!(node().localTurn() == shownTurn))
            restTurn = node().localTurn();
        shownTurn = offset == Vec3{} ? restTurn : restTurn * Turn::degrees(offset);
        node().setLocalTurn(shownTurn);
    } else {
        if (!(node().localPosition() == shownPlace))
            restPlace = node().localPosition();
        const Ref<Node> parent = node().parent();
        shownPlace = restPlace + (parent ? parent->placement().toLocalDirection(offset) : offset);
        node().setLocalPosition(shownPlace);
    }
}
void Shake::disabled() {
    show({});
    at = seconds;  // hidden in the middle: it ends when it is shown again
}
void Shake::describe(Description<Shake>& d) { d.plain(); }
