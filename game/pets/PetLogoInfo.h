#pragma once
#include "engine/scene/Component.h"
#include "game/pets/PetDisplays.h"
class Skeleton2D;
class Sprite;

// One of the two small pictures at the top of the pet screen. It shows a pet in one way at a time.
class PetLogoInfo : public Component {
public:
    void showSprite(const std::string& name);
    void showSkeleton(PetId pet, int stage);
    void RefreshModelsInNext(PetId pet, int stage);  // shows the 3D model, which stands still at first
    void showNothing();
    void PlayAnima();  // the model's idle cycle
    void stopModel(PetId pet);
    static void describe(Description<PetLogoInfo>& d);

private:
    Ref<Sprite> spLogo;
    Ref<Skeleton2D> petSkeAnim;
    Ref<Node> petModelContainer;
    PetDisplays petModelsInNext;
    Ref<PetAnimaCtrl> obj;
};
