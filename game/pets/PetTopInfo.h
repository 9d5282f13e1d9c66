#pragma once
#include "engine/scene/Component.h"
#include "game/pets/rules/PetEnums.h"
class Label;
class PetLogoInfo;
class Sprite;
struct PayConfigItem;
struct Pet;

// The top of the pet screen: the stage reached and the next one with the one-key evolve between them, or, for a pet
// that is not owned, its fragments and the way to more of them.
class PetTopInfo : public Component {
public:
    static constexpr int LAST_PET_WITH_EGGS = 35;  // the pet screen offers eggs for the fragments of these
    Ref<PetLogoInfo> mCurLogo, mNextLogo;
    Ref<Node> rlQuick;

    void RefreshLogos(const Pet& pet, int level, PetUpgradeStep step);
    void showQuickPrice(const Pet& pet);
    void resetQuickText();
    static void describe(Description<PetTopInfo>& d);

private:
    void showOwned(const Pet& pet, int level);
    void showWanted(const Pet& pet);
    void showFragments(const Pet& pet, const PayConfigItem& price);
    void setCaptions(const std::string& left, const std::string& right);

    Ref<Node> btnQuick, btnFragment, petFragments;
    Ref<Label> labQuickUpgrade, labPayAnnotate, labFragmentNums;
    Ref<Sprite> spFragment;
};
