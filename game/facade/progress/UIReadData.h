#pragma once
#include "engine/scene/Component.h"
#include "game/facade/progress/OlderRows.h"
#include <map>
#include <string>
#include <string_view>
#include <vector>

// The six text tables of the older screens: one JSON object a line. A damaged line is logged and leaves an empty row, so
// that the rows behind it keep their numbers.
class UIReadData : public Component {
public:
    static UIReadData& get();  // made at the first question, together with all else that the older menus share
    static inline Ref<UIReadData> instance;

    std::vector<UIMissonConstruct> mission_cons;
    std::vector<UIEquipConstruct> equip_cons;
    std::vector<UISkillDataConstruct> skill_cons;
    std::vector<UIToolsConstruct> tools_cons;
    std::vector<UIRoleDataConstruct> role_cons;
    std::vector<UIGameMisson> gameMissions;
    std::vector<UIGameMisson_State> gameMissionsList;  // those of the present run, oldest first

    // The first line that names a text gives it its number.
    struct {
        std::map<std::string, int> missions, skills, tools;
    } TypeAll;

    void ReadData();
    void ReadMissionData(std::string_view text);
    void ReadEquipData(std::string_view text);
    void ReadSkillData(std::string_view text);
    void ReadToolsData(std::string_view text);
    void ReadRolesData(std::string_view text);
    void ReadDataGameMissionData(std::string_view text);

    // Null if there is no such row.
    const UIEquipConstruct* getCurrentEquipData(int roleID, int equipID) const;  // both from 0
    const UISkillDataConstruct* getCurSkillData(int roleid, int SkillID, int skilllevel) const;
    const UIRoleDataConstruct* getCurrentRoleData(int roleID, int level) const;
    // An empty row if there is no such row.
    const UIMissonConstruct& mission(int index) const;
    const UIToolsConstruct& tool(int index) const;
    const UIRoleDataConstruct& role(int hero, int level) const;  // by index; the highest row for a level beyond the table

    struct RewardWords {
        const char *label, *sign, *unit;
    };
    static RewardWords checkRewardType(int type);

    void created() override;
    static void describe(Description<UIReadData>& d);

private:
    std::string Missiontxt, Equiptxt, Skilltxt, Toolstxt, Rolestxt, GameMissiontxt;  // files
};
