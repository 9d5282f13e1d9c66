#pragma once
#include "game/facade/DataController.h"
#include "game/pets/rules/UIPetInterface.h"

// Notes each pet that skipped levels in the data root's list.
class UIPetInf : public UIPetInterface {
public:
    UIPetInf() { UIPetInterfaceManager::Instance().SetUIInterface(this); }
    ~UIPetInf() { UIPetInterfaceManager::Instance().SetUIInterface(nullptr); }
    void SaveUpgradeItemId(PetId pet, int toLevel) override { DataController::SaveUpgradeItemId(DealReason::QuickUpgrade, pet.value, toLevel); }
};
