#include "game/runner/skills/SkillRotate.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"

static constexpr float SLOWEST = 0.3f, FASTEST = 0.7f;
static constexpr float DEGREES = 57.29578f;  // of a radian

void SkillRotate::enabled() { rotSpeed = Random::current().range(SLOWEST, FASTEST); }
void SkillRotate::animationStep(float dt) { node().setLocalTurn(node().localTurn() * Turn::about({0, 0, 1}, rotSpeed * dt * DEGREES)); }

void SkillRotate::describe(Description<SkillRotate>& d) { d.plain(); }
