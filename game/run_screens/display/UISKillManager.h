#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class RunButton;
struct ItemUpgradeEvent;
struct PetEquipeStatusChangeEvent;

// The button of the pet's skill on the display of a run. Without an equipped pet it shows the hero's own pet locked,
// and a tap offers to buy it.
class UISKillManager : public Component {
public:
    // Sets the button up for a pet, or with an empty id for the equipped one. `atlas` holds the icon of its skill.
    void init(PetId pet, bool pickup, std::string_view atlas);
    void init(PetId pet, std::string_view atlas) { init(pet, false, atlas); }
    void RefresCDTime();  // after an upgrade, a running cooldown lasts no longer than the new one
    void Refresh(float deltaTime);
    void lend(PetId pet);  // for the rest of the run; pauses it until the button is tapped
    void UseSkill();

    void created() override;
    static void describe(Description<UISKillManager>& d);

private:
    void OnEvent_EquipeChange(PetEquipeStatusChangeEvent& event);
    void OnEvent_Upgrade(ItemUpgradeEvent& event);
    bool hasPet() const;
    Ref<RunButton> button;
    PetId petId;
    bool hasEquipePet = false, isPickUp = false;
};
