#include "game/run/PlayerPart.h"
#include "game/run/LevelManager.h"
#include "game/run/Player.h"

Player& PlayerPart::hero() { return *Player::self; }
LevelManager& PlayerPart::level() { return *LevelManager::self; }
