#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class GrowthColumns;
class Label;
class ProgressBar;
class Sprite;
struct Pet;

// The two cards of the pet screen: what a pet is and can do, and how far an owned one has grown.
class PetDescriptInfo : public Component {
public:
    Ref<Node> mDesc, mUpgrade;

    void RefreshDescInfo(const Pet& pet, HeroId enterHero);
    void RefreshLevelInfo(const Pet& pet, int curLevel, bool atEnd);
    void setDescName(const std::string& name);
    static void describe(Description<PetDescriptInfo>& d);

private:
    Ref<GrowthColumns> columns;
    Ref<Label> labDescName, labHero, labSkill, labDesc;
    Ref<Sprite> spFlag, spSkillIcon;
    Ref<Node> spExclusive;
    Ref<Label> labPetName, labLevel1, labCDTime1, labLevel2, labCDTime2, labProegress;
    Ref<ProgressBar> spProgress;
};
