#pragma once
#include "game/facade/DataController.h"
#include "game/pets/rules/UIPetInterface.h"

// Has DataController list each pet that skipped levels.
class UIPetInf : public UIPetInterface {
public:
    UIPetInf() { UIPetInterfaceManager::Instance().SetUIInterface(this); }
    ~UIPetInf() { UIPetInterfaceManager::Instance().SetUIInterface(nullptr); }
    void SaveUpgradeItemId(PetId pet, int toLevel) override { DataController::SaveUpgradeItemId(DealReason::QuickUpgrade, pet.value, toLevel); }
};
