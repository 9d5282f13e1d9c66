#pragma once
#include "engine/base/Current.h"
#include "game/core/Ids.h"

// Through this the pet catalogue tells the screens of each one-key upgrade.
class UIPetInterface {
public:
    virtual void SaveUpgradeItemId(PetId pet, int toLevel) = 0;

protected:
    ~UIPetInterface() = default;
};

// Holds the screens' UIPetInterface. Without one, upgrades are not reported.
class UIPetInterfaceManager : public Current<UIPetInterfaceManager> {
public:
    UIPetInterface* atmUIInf = nullptr;

    static UIPetInterfaceManager& Instance() { return current(); }
    void SetUIInterface(UIPetInterface* inf) { atmUIInf = inf; }  // null before the implementation is destroyed
};
