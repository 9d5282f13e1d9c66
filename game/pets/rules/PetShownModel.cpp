#include "game/pets/rules/PetShownModel.h"
#include "game/pets/rules/DefaultPetModel.h"
#include "game/pets/rules/PetAnimaCtrl.h"

Ref<Node> PetShownModel::root() const { return petModel ? &petModel->node() : defaultObj ? &defaultObj->node() : gamePrefab; }
