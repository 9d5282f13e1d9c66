#include "game/run/QuickStart.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/run/StartManager.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"

void QuickStart::started() {
    Player& player = *Player::self;
    player.CharacterIndex = GameDataManager::getCurrentRoleIndex();
    player.SetModel(player.CharacterIndex);
    player.SetHeadPosition(false);
    player.m_playerState = PlayerState::normal;
    StartManager::self->startAnimation = StartManager::self->isMainMenu = false;
    smoothfollow::self->SetCurAttribute(6);
    smoothfollow::self->StartRun();
}
void QuickStart::describe(Description<QuickStart>& d) { d.plain(); }
