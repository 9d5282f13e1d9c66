#include "game/runner/skills/SkillEffect.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioControl.h"

void SkillEffect::enabled() {
    if (AudioControl::self)
        AudioControl::self->PlaySound(sound);
}

void SkillEffect::lateStep(float) {
    if (paused() != isFrozen)
        freeze(!isFrozen);
}
void SkillEffect::freeze(bool frozen) {
    isFrozen = frozen;
    node().eachBelow<ClipPlayer>([frozen](ClipPlayer& clips) { clips.setSpeed(frozen ? 0 : 1); });
    node().eachBelow<Particles>([frozen](Particles& particles) { particles.frozen = frozen; });
}

void SkillEffect::describe(Description<SkillEffect>& d) { FIELDS(d, sound); }
