#include "game/battle/BattleFigure.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetControl.h"

static void putBelow(Node& parent, Node& child) {
    child.setParent(parent);
    child.setLocalPosition({});
    child.setLocalTurn({});
}

void BattleFigure::takeFigure(Node& figure, HeroId hero, std::string_view data) {
    putBelow(modelControl->node(), figure);
    modelControl->SetFigure(figure, hero, data);
}

void BattleFigure::takePet(Node& pet) {
    putBelow(*petRoot, pet);
    pet.setActive(true);
    petControl = pet.component<PetControl>();
    petControl->Initalization();
}

void BattleFigure::describe(Description<BattleFigure>& d) { FIELDS(d, modelControl, moveTarget, petRoot, fOriginScale); }
