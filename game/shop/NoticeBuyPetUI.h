#pragma once
#include "game/pets/PetDisplays.h"
#include "game/ui/GameScreen.h"
class Label;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;
struct PetModelDownloadEvent;

// Offers a pet over a run or a battle: to unlock it, to evolve it at once, or to take it along. The run and its boss stand
// still meanwhile. Once the pet has been bought it is equipped, and the screen closes.
class NoticeBuyPetUI : public GameScreen<NoticeBuyPetUI> {
public:
    static constexpr const char* Name = "NoticeBuyPetUI";

    // `result`: the run is over, and its result follows when the screen closes.
    static void Show(PetId petId, bool isEvolve, bool result, int depth = -1);
    void ShowPage(PetId petId, bool isEvolve, bool result);
    void RefreshPage();
    void OnBuy();
    void OnClose() override;
    void CheckModel();  // equips the pet, after its download if it needs one
    void Equip();
    void EquipPVE();

    void enabled() override;
    void disabled() override;
    void refresh() override;  // the price
    static void describe(Description<NoticeBuyPetUI>& d);

private:
    void showOffer();
    void showPet();
    void OnItemCountChange(ItemCountChangeEvent& event);
    void OnUpgradeEvent(ItemUpgradeEvent& event);
    void OnPetModelDownEvent(PetModelDownloadEvent& event);

    Ref<Label> labName, labRate, labBtn, labSkill;
    Ref<Node> rlModelContainer;
    PetDisplays models;
    PetId petId;
    bool isEvolve = false, result = false, hasSkill = false;  // hasSkill: the pet is owned
};
