#pragma once
#include <string>
#include <vector>
template <class T> class Description;

// The effect objects of one enchant stage.
struct TempStringList {
    std::vector<std::string> paths;
    static void describe(Description<TempStringList>& d);
};

// An object that is drawn at a fixed place in the order of see-through things.
struct ObjectRenderQData {
    std::string path;
    int depth = 0;
    static void describe(Description<ObjectRenderQData>& d);
};

// A particle system whose size follows the scale of its model.
struct ParitcleScaleData {
    std::string path;
    float oriScaleValue = 0;
    static void describe(Description<ParitcleScaleData>& d);
};

// The table "RolePrefabConfig_<n>": where a hero's model keeps its weapons, wings and effects. Each path
// leads from the model's root down, as in "weapon1/model/glint". UIRoleControllerConfig writes such records.
struct UIRoleontrollerConfigData {
    static constexpr int TIERS = 3;

    std::string mWeapon1Path, mWeapon2Path, mWeapon3Path;
    std::string wingAnimaPath;  // empty if the hero has no wings
    std::vector<TempStringList> weapon1EnchantPathList, weapon2EnchantPathList, weapon3EnchantPathList;
    std::vector<std::string> weapon1PathEffect, weapon2PathEffect, weapon3PathEffect;
    std::vector<ObjectRenderQData> renderQPaths;
    std::vector<ParitcleScaleData> particleScalePaths;
    // These paths lead into the weapon models that screens show by themselves.
    std::vector<std::string> weapon1EnchantEffectPaths, weapon2EnchantEffectPaths, weapon3EnchantEffectPaths;
    std::vector<ObjectRenderQData> weapon1EnchantRenderQPaths, weapon2EnchantRenderQPaths, weapon3EnchantRenderQPaths;

    // The fields of one weapon, for code that treats the three alike: `record.*TIER[0].weapon`.
    struct Tier {
        using Record = UIRoleontrollerConfigData;
        std::string Record::* weapon;
        std::vector<TempStringList> Record::* enchantStages;
        std::vector<std::string> Record::* ownEffects;
        std::vector<std::string> Record::* aloneEffects;
        std::vector<ObjectRenderQData> Record::* aloneRenderQueues;
    };
    static const Tier TIER[TIERS];

    static void describe(Description<UIRoleontrollerConfigData>& d);
};

// The table "RoleModelControlData_<n>": the control text of a downloaded hero, in one field.
struct GameModelConfig {
    std::string data;
    static void describe(Description<GameModelConfig>& d);
};
