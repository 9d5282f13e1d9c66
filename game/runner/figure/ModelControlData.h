#pragma once
#include "engine/scene/Node.h"
#include "game/core/Ids.h"
#include "game/runner/figure/ModelClips.h"

class ModelControl;
template <class T> class Description;

// Parts of a figure that are shown and hidden together.
struct WeaponEffectPath {
    std::vector<std::string> path;
    static void describe(Description<WeaponEffectPath>& d);
};

// A SkillInfo as the description stores it.
struct SkillInfoData {
    float shift = 0, height = 0, distance = 0, duration = 0, playerSpeed = 0, playerHeight = 0, multiple = 0;
    std::vector<float> lookPointLocalPosition;  // x, y, z
    static void describe(Description<SkillInfoData>& d);
};

// What comes with each hero's model, as a text: how he moves and sounds, and which parts of him rules show
// and hide. A part is named by its path below the node that holds the figure, "Player1/wing"; an empty
// path is a part that he hasn't.
//
//     ModelControlData::of(hero).Deserialize(control);
struct ModelControlData : ModelClips {
    std::string wing, wingVisible, wingInvisible, handEffect;
    std::vector<std::string> wingParticles;
    std::vector<SkillInfoData> characterSkill;
    std::vector<std::string> heroVisible, heroInvisible;                                       // his pieces, and each as it looks see-through
    std::vector<std::string> weapon, weaponInvisible;                                          // entry i is of tier i + 1
    std::vector<WeaponEffectPath> weaponEffect;                                                // by weapon
    std::vector<WeaponEffectPath> weapon1EnchantList, weapon2EnchantList, weapon3EnchantList;  // by stage

    // The given text if it is sound, else a downloaded one, else the one that came with the game.
    static ModelControlData of(HeroId hero, std::string_view text = {});
    bool read(std::string_view text, std::string& error);  // false: it is no description, or its lists don't fit
    void Deserialize(ModelControl& control) const;         // the figure is below the control's node already; absent lists change nothing
    void Serialize(const ModelControl& control);

    static Ref<Node> GetInnerObject(const ModelControl& control, const std::string& path);
    static std::vector<Ref<Node>> GetInnerObjectArray(const ModelControl& control, const std::vector<std::string>& paths);
    static std::string GetInnerObjectPath(const ModelControl& control, Ref<Node> part);  // empty for null
    static std::vector<std::string> GetInnerObjectPathArray(const ModelControl& control, const std::vector<Ref<Node>>& parts);
    static void describe(Description<ModelControlData>& d);

private:
    const char* misfit() const;  // a list that hasn't its name for each tier
};
