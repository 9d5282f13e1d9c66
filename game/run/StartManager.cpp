#include "game/run/StartManager.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"

Ref<StartManager> StartManager::self;
void StartManager::StartAnimation() {}
void StartManager::StartAction() {}
void StartManager::ChangePlayer() {}
void StartManager::StartMove() {}
void StartManager::StartGame() {}
void StartManager::describe(Description<StartManager>& d) {
    d.field("defaultName", &StartManager::defaultName).field("protectedName", &StartManager::protectedName)
        .field("startCamera", &StartManager::startCamera).field("follow", &StartManager::follow)
        .message("StartMove", &StartManager::StartMove).message("StartGame", &StartManager::StartGame);
}
