/*
 * Keeps the wait of a key and tells a tap from a swipe. wait sets the time, the owner's calls to
 * advance run it down, and showWait brings the dial, glow and seconds in line with it after each
 * change. A wait that runs out in advance flashes and pulses, while endWait clears it silently.
 * For taps, OnPress clears the finger's way, drag adds to it, and click reads it.
 */
#include "game/run_screens/display/RunKey.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/run_screens/display/Shout.h"
#include <cmath>

static constexpr Colour LOCKED{0.62f, 0.68f, 0.85f, 0.45f};  // the picture sinks into the socket
static constexpr float STILL_A_TAP = 28;                     // units that a hurried thumb slips

void RunKey::created() {
    Button::created();
    breath = spLogo->node().component<Tween>();
    showWait();
}

void RunKey::setIcon(std::string_view picture, std::string_view atlas) { spLogo->setPicture(picture, atlas); }
const std::string& RunKey::icon() const { return spLogo->picture(); }
void RunKey::setLocked(bool now) {
    locked = now;
    spBackground->setPicture(locked ? "skill_socket_off" : "skill_socket");
    spLogo->colour = locked ? LOCKED : Colour{};
    lock->setActive(locked);
    // The glow depends on the lock as well as on the wait, so it has to be worked out again.
    showWait();
}

// --- The wait ---

void RunKey::wait(float seconds) {
    whole = left = max(seconds, 0.0f);
    showWait();
    flash->show();
}
void RunKey::cutWait(float seconds) {
    // Only `left` changes, so the dial jumps: with 8 of 10 seconds left, a cut to 5 moves it from
    // 0.8 to 0.5. The tiny minimum keeps waits() true, as advance would otherwise return before
    // the flash and the pulse.
    if (seconds < left)
        left = max(seconds, 1e-6f);  // the next frame ends it, as if the time had passed
}
void RunKey::endWait() {
    left = 0;
    showWait();
}
void RunKey::advance(float dt) {
    if (!waits())
        return;
    left = max(left - dt, 0.0f);
    showWait();
    if (!waits()) {
        flash->show();
        pulse();
    }
}
void RunKey::showWait() {
    spTime->fill = waits() ? left / whole : 0;
    if (glow)
        glow->setActive(!waits() && !locked);
    // Rounded up, so 2.1 seconds read 3, and the text goes empty only when the wait is over. The
    // comparison below saves rewriting the label each frame.
    const int seconds = int(std::ceil(left));
    if (seconds != shownSeconds)
        labWait->setText(seconds ? textOf("{}", seconds) : "");
    shownSeconds = seconds;
}

// --- Moves ---

void RunKey::pulse() { beat->restart(); }
void RunKey::breathe(bool on) {
    breath->rewind();
    breath->switchOn(on);
}

void RunKey::OnPress(bool down) {
    // Cleared when the finger comes down and not when it lifts, because click still needs the sum.
    if (down)
        way = {};
}
void RunKey::click() {
    // This is the distance from start to end, not the length of the path: a slip of (20, 15) is 25
    // units and counts as a tap, (25, 15) is about 29 and doesn't.
    if (std::hypot(way.x, way.y) <= STILL_A_TAP)
        Button::click();
}

void RunKey::describe(Description<RunKey>& d) {
    using T = RunKey;
    CHILDREN(d, spLogo, spTime, labWait);
    d.child("face", &T::beat);
    d.child("Background", &T::spBackground);
    CHILDREN(d, flash);
    FIELDS(d, glow, lock);
    // Nothing here calls OnPress directly. Without this entry the way would add up from one tap to
    // the next.
    MESSAGES(d, OnPress);
}
