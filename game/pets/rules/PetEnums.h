#pragma once

enum class PetUpgradeStep {  // what can be done with a pet next
    None,                    // nothing: it isn't owned
    HAS_NORMAL_NEXT,         // a step of its level
    HAS_NORMAL_END,          // the same, with no stage ahead
    HAS_EVOLVE_NEXT,         // it has all steps of its level and evolves
    END                      // nothing more
};
enum class EggType { Normal, Advanced };  // one thing by chance; a whole pack
enum class OpenEggFrom {
    Normal,
    Exchange_Pet,
    Evolue_Pet,
    Role_Fragment,
    Role_Upgrade_Fragment,
    Weapon_Page,
    ChannelActivity_Page
};  // for what an egg is opened
enum class EnterPetFrom { Normal, BOSS_ACTIVITY, ACTIVITY_LEVEL, Other };  // from where the pet screen was entered
enum class DialogType { Single_Button, Double_Button };
enum class PetUIPosition { LeftTop, RightTop, DescInfo, UpgradeInfo, QuickButton, Buttons };  // areas of the pet screen
