#include "game/ui/helpers/SimpleRotation.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include <cmath>

void SimpleRotation::frameStep(float) {
    const double angle = double(velocity) * Stage::current().gameTime;
    const auto about = [&](float axis) { return float(std::fmod(axis * angle, 360)); };
    const Turn spin = Turn::degrees({about(rotationVector.x), about(rotationVector.y), about(rotationVector.z)});
    node().setLocalTurn(mantainOriginalRotation ? originalRotation * spin : spin);
}
void SimpleRotation::describe(Description<SimpleRotation>& d) { FIELDS(d, velocity, rotationVector, mantainOriginalRotation); }
