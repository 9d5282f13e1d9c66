#include "game/track/RoadManager.h"
#include "game/run/LevelManager.h"
#include "engine/scene/Description.h"

Ref<RoadManager> RoadManager::self;
void RoadManager::reset() { if (levelManager) levelManager->Reset(); }
void RoadManager::generateNextRoad(std::vector<NewRoadInfo>&) {}
bool RoadManager::CheckLevelLoadOver() const { return false; }
void RoadManager::ShowAllRoadsSafe() {}
void RoadManager::CreateExitDoor() {}
void RoadManager::CreateExitDoorInPlayerPos() {}
bool RoadManager::IsTutorial() const { return false; }
void RoadManager::SetTutorial(bool) {}
const std::vector<std::string>& RoadManager::GetScene(int index) const {
    const std::vector<std::string>* const scenes[] = {&scene1, &scene2, &scene3, &scene4, &scene5};
    return index >= 1 && index <= 5 ? *scenes[index - 1] : endlessScene10;
}
void RoadManager::describe(Description<RoadManager>& d) {
    using T = RoadManager;
    d.field("tutorials", &T::tutorials).field("scene1", &T::scene1).field("scene2", &T::scene2).field("scene3", &T::scene3)
        .field("scene4", &T::scene4).field("scene5", &T::scene5).field("endlessScene10", &T::endlessScene10)
        .field("scene", &T::scene).field("exitDoor", &T::exitDoor).field("skybox", &T::skybox)
        .field("levelManager", &T::levelManager);
}
