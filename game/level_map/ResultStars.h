#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/core/Callback.h"
class NimAnimation;

// The stars of a won level slam into their places one after the other, each with a higher sound and a
// burst of sparks. Without play() the places stay dark.
class ResultStars : public Component {
public:
    ::Callback<int> landed;  // a star, from 1
    void play(int stars, CallBack_Void whenAll);
    void stop() { endRoutines(); }
    static void describe(Description<ResultStars>& d);

private:
    Routine slam(int stars, CallBack_Void whenAll);
    void land(int star);
    std::vector<Ref<NimAnimation>> starAnimas;
    std::vector<SoundClip> sounds;  // one for each
    Ref<Node> shaken, crowning;     // by each blow; shown with the last star there is
};
