#include "game/run_screens/display/RunButton.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/run_screens/display/Shout.h"
#include <cmath>

static constexpr Colour LOCKED{0.62f, 0.68f, 0.85f, 0.45f};
static constexpr float LOCKED_SIZE = 0.74f;

void RunButton::created() {
    Button::created();
    breath = spLogo->node().component<Tween>();
    showCooldown();
}

void RunButton::setIcon(std::string_view picture, std::string_view atlas) { spLogo->setPicture(picture, atlas); }
const std::string& RunButton::icon() const { return spLogo->picture(); }
void RunButton::setLocked(bool now) {
    locked = now;
    spBackground->setPicture(locked ? "skill_socket_off" : "skill_socket");
    spLogo->colour = locked ? LOCKED : Colour{};
    lock->setActive(locked);
    beat->node().setLocalScale(locked ? LOCKED_SIZE : 1);
    showCooldown();
}

// --- Cooldown ---

void RunButton::startCooldown(float seconds) {
    whole = left = max(seconds, 0.0f);
    showCooldown();
    flash->show();
}
void RunButton::shortenCooldown(float seconds) {
    if (seconds < left)
        left = max(seconds, 1e-6f);  // the next frame ends it, as if the time had passed
}
void RunButton::endCooldown() {
    left = 0;
    showCooldown();
}
void RunButton::advanceCooldown(float dt) {
    if (!isCoolingDown())
        return;
    left = max(left - dt, 0.0f);
    showCooldown();
    if (!isCoolingDown()) {
        flash->show();
        pulse();
    }
}
void RunButton::showCooldown() {
    spTime->fill = isCoolingDown() ? left / whole : 0;
    if (glow)
        glow->setActive(!isCoolingDown() && !locked);
    const int seconds = int(std::ceil(left));
    if (seconds != shownSeconds)
        labCooldown->setText(seconds ? textOf("{}", seconds) : "");
    shownSeconds = seconds;
}

// --- Moves ---

void RunButton::pulse() { beat->restart(); }
void RunButton::breathe(bool on) {
    breath->rewind();
    breath->switchOn(on);
}

void RunButton::describe(Description<RunButton>& d) {
    using T = RunButton;
    CHILDREN(d, spLogo, spTime, labCooldown);
    d.child("face", &T::beat);
    d.child("Background", &T::spBackground);
    CHILDREN(d, flash);
    FIELDS(d, glow, lock);
}
