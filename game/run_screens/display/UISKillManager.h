#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class RunKey;
struct ItemUpgradeEvent;
struct PetEquipeStatusChangeEvent;

// The key of the pet's skill on a run's display. While the hero runs alone it shows the pet that goes with him,
// locked, and offers it.
class UISKillManager : public Component {
public:
    void init(PetId pet = {}, bool pickup = false);  // none: the one that is along
    void lend(PetId pet);                            // it runs along from now on; holds the run until the key is tapped
    void UseSkill();

    void created() override;
    static void describe(Description<UISKillManager>& d);

private:
    void OnEvent_EquipeChange(PetEquipeStatusChangeEvent& event);
    void RefresCDTime(ItemUpgradeEvent& event);
    bool hasPet() const;
    Ref<RunKey> key;
    PetId petId;
    bool hasEquipePet = false, isPickUp = false;
};
