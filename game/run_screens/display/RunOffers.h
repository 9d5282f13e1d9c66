#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/UIManager.h"
enum class EQuenthHelpType;

// What the keys of a run offer to a player who lacks what they fire. Each has a panel, which hears it in its
// operation "Offer" and holds the run by itself for as long as it is shown.
struct SkillOffer {
    static constexpr const char* Panel = "NoteUnlockSkillUI";
    WeaponId weapon;  // that carries the skill
};
struct PropOffer {
    static constexpr const char* Panel = "NoticeBuyPropUI";
    int propId, nums;
};
struct FirecrackerOffer {
    static constexpr const char* Panel = "NewYearActivityBuyPanel";
};
struct PetOffer {
    static constexpr const char* Panel = "NoticeBuyPetUI";
    PetId pet;
    bool isPickUp;  // the player has tried it: it was lent
};
struct HelpOffer {
    static constexpr const char* Panel = "NewYearActivityHelpPanel";
    EQuenthHelpType type;
    CallBack_Void closed;  // this one finds the run held, and lets it go on so
};

// False: there is no such panel, and the player was told.
template <class Offer> bool makeOffer(const Offer& offer) {
    UIManager& panels = *UIManager::instance;
    panels.ShowPanel(Offer::Panel, Depth::onTop());
    panels.CallPanelFunction(Offer::Panel, "Offer", offer);
    return panels.IsShown(Offer::Panel);
}
