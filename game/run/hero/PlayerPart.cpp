#include "game/run/hero/PlayerPart.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"

Player& PlayerPart::hero() { return *Player::self; }
LevelManager& PlayerPart::level() { return *LevelManager::self; }
void PlayerPart::show(const Ref<Node>& part, bool shown) {
    if (part)
        part->setActive(shown);
}
