/*
 * Loads six text tables into vectors of records and answers lookups on them. The first call of
 * get() copies a template, whose created() sets the shared instance and reads the tables. Each
 * table passes through rowsOf, which decodes a line, parses it as JSON and lets a small function
 * build the record, while TableLine notes what could not be read. Searches by id give a pointer
 * that may be null; access by index gives a reference, to an empty row if need be.
 */
#include "game/facade/progress/UIReadData.h"
#include "engine/app/Scenes.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/facade/progress/ProjectUtil.h"
#include <algorithm>
#include <iterator>

namespace {
// One line of a table. It remembers the first key that is missing or holds no number.
struct TableLine {
    Json json;
    const char* fault = nullptr;

    std::string text(const char* key) {
        if (!json[key] && !fault)
            fault = key;
        return json[key].text();
    }
    int number(const char* key, std::string_view digits) {
        // Parsing with two different fallbacks tells a real 0 from a failure: "12" gives 12 both
        // times, but text without a number gives 0 and then 1, and the difference marks the key.
        if (intOf(digits, 0) != intOf(digits, 1) && !fault)
            fault = key;
        return intOf(digits);
    }
    int number(const char* key) { return number(key, text(key)); }
    std::vector<int> numbers(const char* key, std::string_view list, char mark) {
        std::vector<int> all;
        for (const std::string_view part : Parts(list, mark))
            all.push_back(number(key, part));
        return all;
    }
};
}  // namespace

// Each line of a table ends with a carriage return. Text after the last one is not a line.
template <class Record, class Read> static std::vector<Record> rowsOf(const char* table, std::string_view text, Read read) {
    std::vector<Record> rows;
    for (std::size_t end; (end = text.find('\r')) != text.npos; text.remove_prefix(end + 1)) {
        TableLine line;
        Json::read(ProjectUtil::uncode(text.substr(0, end)), line.json);
        const Record row = read(line);
        rows.push_back(line.fault ? Record{} : row);
        if (line.fault)
            logWarning("the older table of {}, line {}: {} can't be read", table, rows.size(), line.fault);
    }
    return rows;
}

UIReadData& UIReadData::get() {
    // The copy must run created(), which sets the instance that is returned below.
    if (!instance)
        Templates::current().copy("world/older", Scenes::current().kept());
    return *instance;
}
void UIReadData::created() {
    instance = this;
    ReadData();
}
void UIReadData::ReadData() {
    const Files& files = Files::current();
    ReadMissionData(files.text(Missiontxt));
    ReadEquipData(files.text(Equiptxt));
    ReadSkillData(files.text(Skilltxt));
    ReadToolsData(files.text(Toolstxt));
    ReadRolesData(files.text(Rolestxt));
    ReadDataGameMissionData(files.text(GameMissiontxt));
}
void UIReadData::ReadMissionData(std::string_view text) {
    mission_cons = rowsOf<UIMissonConstruct>("missions", text, [](TableLine& line) {
        return UIMissonConstruct{line.number("missionId"), line.text("missionType"), line.number("missionNumber"), line.number("expendable") == 1,
                                 line.text("missionDesc")};
    });
    // emplace refuses a text that is already there, so numbers run from 0 without gaps. Types A,
    // B, A, C give A 0 and B 1; the second A changes nothing, and C gets 2.
    for (const UIMissonConstruct& row : mission_cons)
        TypeAll.missions.emplace(row.mission_Type, int(TypeAll.missions.size()));
}
void UIReadData::ReadEquipData(std::string_view text) {
    equip_cons = rowsOf<UIEquipConstruct>("equipment", text, [](TableLine& line) {
        UIEquipConstruct row{line.number("HeroId"), line.number("EquipID"), line.numbers("Mission_ID", line.text("Mission_ID"), ','), {}};
        // Equipment needs at least two missions; with fewer the whole row is given up as damaged.
        if (row.Conditions.size() < 2)
            line.fault = "Mission_ID";
        // Kept in a variable so that the text outlives the loop over its parts. "1_50,8_5" becomes
        // the rewards {1, 50} and {8, 5}; a part without exactly two numbers, such as "1", spoils
        // the row.
        const std::string awards = line.text("Achieved_Award");
        for (const std::string_view award : Parts(awards, ','))
            if (const std::vector<int> pair = line.numbers("Achieved_Award", award, '_'); pair.size() == 2)
                row.Rewards.push_back({pair[0], pair[1]});
            else
                line.fault = "Achieved_Award";
        return row;
    });
}
void UIReadData::ReadSkillData(std::string_view text) {
    skill_cons = rowsOf<UISkillDataConstruct>("skills", text, [](TableLine& line) {
        return UISkillDataConstruct{line.number("heroID"),
                                    line.number("SkillID"),
                                    line.text("SkillName"),
                                    line.number("levelID"),
                                    line.number("SkillCost"),
                                    line.text("Skilldesc"),
                                    line.number("Proptype"),
                                    line.text("Propdesc"),
                                    line.number("PropvalueExclusive"),
                                    line.number("PropvalueUnexclusive")};
    });
    // Here the number is the property type of the row itself, not a running count. If rows share a
    // description, the first one decides.
    for (const UISkillDataConstruct& row : skill_cons)
        TypeAll.skills.emplace(row.property_desc, row.property_type);
}
void UIReadData::ReadToolsData(std::string_view text) {
    tools_cons = rowsOf<UIToolsConstruct>("tools", text, [](TableLine& line) {
        return UIToolsConstruct{line.number("ToolsID"), line.number("ToolsTime"), line.number("ToolsPrice"),
                                line.text("ToolsName"), line.text("ToolsDesc"),   line.number("ToolsPriceType")};
    });
    for (const UIToolsConstruct& row : tools_cons)
        TypeAll.tools.emplace(row.toolsName, row.toolsID);
}
void UIReadData::ReadRolesData(std::string_view text) {
    role_cons = rowsOf<UIRoleDataConstruct>("heroes", text, [](TableLine& line) {
        return UIRoleDataConstruct{line.number("RoleID"),    line.text("RoleName"),
                                   line.number("levelID"),   line.number("RoleAttack"),
                                   line.number("RoleMaxHp"), line.number("RoleLucky"),
                                   line.text("OpenSkill"),   line.numbers("OpenSkilltype", line.text("OpenSkilltype"), ',')};
    });
}
void UIReadData::ReadDataGameMissionData(std::string_view text) {
    gameMissions = rowsOf<UIGameMisson>("run missions", text, [](TableLine& line) {
        return UIGameMisson{line.number("missionID"),    line.number("missionType"),  line.text("missiondesc"),
                            line.number("missionvalue"), line.number("missionvalue"), line.number("missionRewards")};
    });
}

// The pointer leads into the vector, so it must not be kept across another reading of the table.
template <class Record, class Test> static const Record* firstOf(const std::vector<Record>& rows, Test test) {
    const auto found = std::ranges::find_if(rows, test);
    return found == rows.end() ? nullptr : &*found;
}
template <class Record> static const Record& orEmpty(const std::vector<Record>& rows, int index) {
    // Static because callers get a reference, which must outlive the call. There is one such row
    // for each record type.
    static const Record EMPTY;
    return index >= 0 && index < int(rows.size()) ? rows[std::size_t(index)] : EMPTY;
}
const UIEquipConstruct* UIReadData::getCurrentEquipData(int roleID, int equipID) const {
    // Callers count from 0 and the table from 1: roleID 0 with equipID 2 finds HeroId 1, EquipID
    // 3. The two searches below take the table's own ids unchanged. Testing Conditions passes over
    // the empty rows that damaged lines leave.
    return firstOf(equip_cons, [&](const auto& row) { return row.heroID == roleID + 1 && row.EquipID == equipID + 1 && !row.Conditions.empty(); });
}
const UISkillDataConstruct* UIReadData::getCurSkillData(int roleid, int SkillID, int skilllevel) const {
    return firstOf(skill_cons, [&](const auto& row) { return row.heroID == roleid && row.SkillID == SkillID && row.levelID == skilllevel; });
}
const UIRoleDataConstruct* UIReadData::getCurrentRoleData(int roleID, int level) const {
    return firstOf(role_cons, [&](const auto& row) { return row.RoleID == roleID && row.levelID == level; });
}
const UIMissonConstruct& UIReadData::mission(int index) const { return orEmpty(mission_cons, index); }
const UIToolsConstruct& UIReadData::tool(int index) const { return orEmpty(tools_cons, index); }
const UIRoleDataConstruct& UIReadData::role(int hero, int level) const {
    // Steps down from the wanted level to the nearest one that has a row. If a hero's rows end at
    // levelID 10, level 14 tries 15, 14 and so on until 10 is found. The cap by the table's size
    // keeps a huge level from causing a long search; a negative level skips the loop and gives the
    // empty row.
    for (level = min(level, int(role_cons.size())); level >= 0; --level)
        if (const UIRoleDataConstruct* row = getCurrentRoleData(hero + 1, level + 1))
            return *row;
    return orEmpty(role_cons, -1);
}

UIReadData::RewardWords UIReadData::checkRewardType(int type) {
    static constexpr RewardWords WORDS[] = {{"", "", ""},
                                            {"普通攻击：", "+", ""},
                                            {"生命最大：", "+", ""},
                                            {"耗蓝(待续)：", "-", "%"},
                                            {"道具(待续)：", "+", "s"},
                                            {"复活(待续):", "+", ""},
                                            {"回蓝(待续):", "+", ""},
                                            {"回血(待续):", "+", ""},
                                            {"减免伤害：", "+", "%"}};
    // Types 1 to 8 have words, for instance "-" and "%" for 3. Others, such as 0, -1 or 9, fall
    // back to the blank first entry.
    return WORDS[type > 0 && type < int(std::size(WORDS)) ? type : 0];
}

void UIReadData::describe(Description<UIReadData>& d) { FIELDS(d, Missiontxt, Equiptxt, Skilltxt, Toolstxt, Rolestxt, GameMissiontxt); }
