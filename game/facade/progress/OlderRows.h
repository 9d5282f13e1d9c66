#pragma once
#include <string>
#include <vector>

// The rows of the older text tables (content/older), which UIReadData reads.

// A condition of an equipment mission.
struct UIMissonConstruct {
    int missionID = 0;
    std::string mission_Type;  // the words that name its kind
    int mission_value = 0;
    bool mission_expendable = false;  // the target is paid
    std::string mission_desc;
};

// One of a hero's six equipments.
struct UIEquipConstruct {
    struct Reward {
        int type = 0, value = 0;
    };
    int heroID = 0, EquipID = 0;  // both from 1
    std::vector<int> Conditions;  // two rows of the mission table, from 1
    std::vector<Reward> Rewards;
};

// A skill at one level.
struct UISkillDataConstruct {
    int heroID = 0, SkillID = 0;
    std::string SkillName;
    int levelID = 0, SkillCost = 0;
    std::string Skilldesc;
    int property_type = 0;
    std::string property_desc;                                         // "name,unit"
    int property_value_exclusive = 0, property_value_Unexclusive = 0;  // for its own hero, and for another
};

// An offer of the tool shop.
struct UIToolsConstruct {
    int toolsID = 0, toolsUseTime = 0, toolsPrice = 0;
    std::string toolsName, toolsDesc;
    int toolsPriceType = 0;  // an OlderPrice::Currency
};

// A hero at one level.
struct UIRoleDataConstruct {
    int RoleID = 0;  // his index + 1
    std::string RoleName;
    int levelID = 0, RoleAttack = 0, RoleMaxHp = 0, RoleLucky = 0;
    std::string Open_Skill;           // "first,second"; either may be empty
    std::vector<int> OpenSkill_type;  // what his empty slots are given
};

// A task within a run.
struct UIGameMisson {
    int missionID = 0;
    int mission_Type = 0;  // one of NimUIInterface::GameMission_…
    std::string mission_desc;
    int mission_value = 0, mission_Totalvalue = 0, mission_Rewards = 0;
};
struct UIGameMisson_State {
    UIGameMisson mission;
    bool isComplete = false;
};

// An entry of a store's list.
struct StoreItemModel {
    int ID = 0;
    std::string bigIconName, smallIconName, price, title, description, buttonIconName;
};
