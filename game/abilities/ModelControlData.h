#pragma once
#include "game/abilities/ModelClips.h"
#include "game/core/Ids.h"

class ModelControl;
template <class T> class Description;

// Parts of a figure that are shown and hidden together.
struct WeaponEffectPath {
    std::vector<std::string> path;
    static void describe(Description<WeaponEffectPath>& d);
};

// What comes with each hero's model, as a text: how he moves and sounds, and which parts of him rules show
// and hide. A part is told by its path below the node that holds the figure, "Player1/wing"; an empty
// path is a part that he hasn't.
//
//     ModelControlData::of(hero).Deserialize(control);
struct ModelControlData : ModelClips {
    std::string wing, wingVisible, wingInvisible, handEffect;
    std::vector<std::string> wingParticles;
    std::vector<std::string> heroVisible, heroInvisible;                                       // his pieces, and each as it looks see-through
    std::vector<std::string> weapon, weaponInvisible;                                          // entry i is of tier i + 1
    std::vector<WeaponEffectPath> weaponEffect;                                                // by weapon
    std::vector<WeaponEffectPath> weapon1EnchantList, weapon2EnchantList, weapon3EnchantList;  // by stage

    static ModelControlData of(HeroId hero);                             // a downloaded one, else the one that came with the game
    bool ImportModelXMLData(std::string_view text, std::string& error);  // false: it is no such text, or its lists don't fit
    void Deserialize(ModelControl& control) const;                       // the figure stands below the control's node already
    static void describe(Description<ModelControlData>& d);

private:
    const char* misfit() const;  // a list that hasn't its name for each tier
};
