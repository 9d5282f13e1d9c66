/*
 * Drives one alpha for all models below the node, from two sources: the distance fade in each
 * frame, and the crash, which hides the obstacle and lays a separate effect in its place. The flag
 * `crashed` decides which of them rules until the next enabled().
 */
#include "game/track/Wreck.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Hero.h"
#include <utility>

static constexpr const char* EFFECT = "wreckage";

void Wreck::enabled() {
    crashed = false;
    setAlpha(1);
}

void Wreck::crash() {
    // Tests and marks in one go: a second crash before the next enabled() lays no second effect.
    if (std::exchange(crashed, true))
        return;
    setAlpha(0);
    const Ref<Model> look = node().componentBelow<Model>();
    const Ref<Node> effect = GameControl::lay(EFFECT, node().worldPosition(), Hero::self->node().worldTurn());
    if (!effect)
        return;
    // The effect borrows the obstacle's own model, so that the pieces look like what was hit.
    effect->componentBelow<Model>()->model = look ? look->model : std::string();
    effect->setActive(true);
    // Lane 0 throws it left, every other lane right.
    effect->component<ClipPlayer>()->restart(Hero::self->roadIndex == 0 ? "left" : "right");
}

void Wreck::frameStep(float) {
    // Once crashed, the fade must keep off, or it would overwrite the 0 and show the obstacle
    // again.
    if (!crashed && Hero::self)
        setAlpha(GameConfig::opacityAt(node().worldPosition()));
}

void Wreck::setAlpha(float wanted) {
    // The models are walked only when the value changes, which keeps the call in each frame cheap.
    if (std::exchange(alpha, wanted) != wanted)
        node().eachBelow<Model>([wanted](Model& model) { model.alpha = wanted; });
}

void Wreck::describe(Description<Wreck>& d) { d.plain(); }
