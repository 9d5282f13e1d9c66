/*
 * Shows each loss as a number that climbs, fades and goes back to a hidden pool. GetDamage takes
 * an idle node from the pool or copies the prefab if none is left, and frameStep moves it until it
 * is put away.
 */
#include "game/battle_screens/DamageNumbers.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"

static constexpr float FADES_ABOVE = 50, GONE_ABOVE = 300, ZIGZAG = -30;

void DamageNumbers::GetDamage(int demage) {
    // The older numbers move before the new one joins them, so it alone stays at the starting
    // height.
    for (Node& older : DemageContains->children())
        older.move({0, labReserve, 0});
    const Node::Children idle = DemagePool->children();
    Node& number = idle.count() > 0 ? *idle.begin() : *Templates::current().copy(*DemagePrefab, *DemagePool);
    number.setParent(*DemageContains);
    // Alternates between x = -30 and x = 0, beginning with -30.
    number.setLocalPosition({float(++labCount % 2) * ZIGZAG, 0, 0});
    number.setActive(true);
    // A reused node still has its faded alpha and finished tween, so both start over.
    number.component<ScaleTween>()->restart();
    Label& label = *number.component<Label>();
    label.alpha = 1;
    label.setText(textOf("{}", demage));
}

void DamageNumbers::clear() {
    for (Node& number : DemageContains->children())
        putAway(number);
}

// The pool is hidden, so changing the parent is enough to take the number off the screen.
void DamageNumbers::putAway(Node& number) { number.setParent(*DemagePool); }

void DamageNumbers::frameStep(float dt) {
    for (Node& number : DemageContains->children()) {
        number.move({0, labMoveSpeed * dt, 0});
        const float height = number.localPosition().y;
        if (float& alpha = number.component<Label>()->alpha; height > FADES_ABOVE)
            alpha = max(alpha - alphaSpeed * dt, 0.0f);
        if (height > GONE_ABOVE)
            putAway(number);
    }
}

void DamageNumbers::describe(Description<DamageNumbers>& d) {
    CHILDREN(d, DemageContains, DemagePool, DemagePrefab);
    FIELDS(d, labMoveSpeed, labReserve, alphaSpeed);
}
