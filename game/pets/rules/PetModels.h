#pragma once
#include "engine/base/Current.h"
#include "game/core/Ids.h"

// Which pets can be shown on this device. The store of pet models answers; without one they all can.
class PetModels : public Current<PetModels> {
public:
    virtual bool HasPetModel(PetId) const = 0;  // its figure for screens is loaded
protected:
    ~PetModels() = default;
};
