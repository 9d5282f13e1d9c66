#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"

class ModelControl;
class PetControl;

// What the heroes of a battle and the fighters of a duel share: a figure, a pet beside it, and a place to strike from.
class BattleFigure : public Component {
public:
    Ref<ModelControl> modelControl;
    Ref<PetControl> petControl;  // null without a pet
    Ref<Node> moveTarget;        // where he stands when he strikes

    static void describe(Description<BattleFigure>& d);

protected:
    void takeFigure(Node& figure, HeroId hero, std::string_view data);  // `data` is the figure's control text
    void takePet(Node& pet);

    Ref<Node> petRoot;
    float fOriginScale = 1;
};
