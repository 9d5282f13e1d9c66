#include "game/level_map/ResultStars.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/sound/AudioSource.h"
#include "engine/widgets/Shake.h"
#include "game/facade/NimUIInterface.h"
#include "game/ui/animations/NimAnimation.h"

static constexpr float FIRST_AFTER = 0.5f, NEXT_AFTER = 0.2f, ADMIRED = 0.9f, SHAKES = 0.22f;  // seconds
static constexpr Vec3 BLOW{0.003f, 0.006f, 0};                                                 // of the first star; each shakes by so much more

void ResultStars::play(int stars, CallBack_Void whenAll) { run(slam(min(stars, int(starAnimas.size())), whenAll)); }

Routine ResultStars::slam(int stars, CallBack_Void whenAll) {
    for (int star = 1; star <= stars; ++star) {
        AWAIT(seconds(star == 1 ? FIRST_AFTER : NEXT_AFTER));
        const Ref<NimAnimation> anima = starAnimas[std::size_t(star - 1)];
        anima->startIntro();
        AWAIT(until([&] { return anima->mStatus == AnimaStatus::SHOW; }));
        land(star);
    }
    AWAIT(seconds(ADMIRED));
    whenAll();
}
void ResultStars::land(int star) {
    Templates::current().copy("screens/kit/star_burst", starAnimas[std::size_t(star - 1)]->node());
    Shake::position(*shaken, BLOW * float(star), SHAKES);
    if (NimUIInterface::soundOn())
        node().component<AudioSource>()->playOnce(sounds.at(std::size_t(star - 1)));
    if (star == int(starAnimas.size()))
        crowning->setActive(true);
    landed(star);
}

void ResultStars::describe(Description<ResultStars>& d) { FIELDS(d, starAnimas, sounds, shaken, crowning); }
