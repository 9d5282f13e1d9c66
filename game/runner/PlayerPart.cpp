#include "game/runner/PlayerPart.h"
#include "engine/sound/AudioSource.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"

Player& PlayerPart::hero() { return *Player::self; }
RunLevel& PlayerPart::level() { return *RunLevel::self; }
void PlayerPart::playEffect(const Ref<Node>& effect) {
    GameConfig::PlayParticle(effect);
    if (const Ref<AudioSource> sound = effect->component<AudioSource>(); sound && GameConfig::gameInterface->IsOpenMusic())
        sound->play();
}
void PlayerPart::show(const Ref<Node>& part, bool shown) {
    if (part)
        part->setActive(shown);
}
