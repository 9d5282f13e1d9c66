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
    // Sets the key up for a pet, or with an empty id for the equipped one. `atlas` holds the icon of its skill.
    void init(PetId pet, bool pickup, std::string_view atlas);
    void init(PetId pet, std::string_view atlas) { init(pet, false, atlas); }
    void RefresCDTime();  // after an upgrade, a running cooldown lasts no longer than the new one
    void Refresh(float deltaTime);
    void lend(PetId pet);  // it runs along from now on; holds the run until the key is tapped
    void UseSkill();

    void created() override;
    static void describe(Description<UISKillManager>& d);

private:
    void OnEvent_EquipeChange(PetEquipeStatusChangeEvent& event);
    void OnEvent_Upgrade(ItemUpgradeEvent& event);
    bool hasPet() const;
    Ref<RunKey> key;
    PetId petId;
    bool hasEquipePet = false, isPickUp = false;
};
