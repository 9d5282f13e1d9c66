#include "game/runner/figure/HeroSound.h"
#include "engine/scene/Stage.h"
#include "engine/sound/AudioSource.h"
#include "game/runner/GameConfig.h"

HeroSound::HeroSound(const std::string& name) {
    const Ref<Node> music = Stage::current().find("Music");
    if (const Ref<Node> place = music && !name.empty() ? music->below(name) : Ref<Node>())
        source = place->component<AudioSource>();
}

void HeroSound::play() const {
    if (source && !source->isPlaying())
        restart();
}

void HeroSound::restart() const {
    if (source && GameConfig::gameInterface->IsOpenMusic())
        source->play();
}

void HeroSound::stop() const {
    if (source && source->isPlaying())
        source->stop();
}
