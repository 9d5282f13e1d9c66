#pragma once
#include <string>
template <class T> class Description;

// What a notice suggests. The "common" ones are for pages that show the thing itself, the others for a
// short block of two lines.
enum class NoticeType {
    Upgrade_Role,
    Upgrade_Weapon,
    Collect_Weapon,
    Weapon_Max,
    Role_Max,
    NORMAL,
    Upgrade_Role_Common,
    Upgrade_Weapon_Common,
    Collect_Weapon_Common,
    Weapon_Max_Common,
    Role_Max_Common,
    NORMAL_Common,
    Collect_Pet_Common,
    Upgrade_Pet_Common,
    PET_MAX_Common,
    Collect_Pet,
    Upgrade_Pet,
    PET_MAX,
    Update_SchoolBus,
    SchoolBus_Max,
    NewYearActivity_NotRoleMax,
    NewYearActivity_RoleMax
};
constexpr const char* namesOf(NoticeType) {
    return "Upgrade_Role Upgrade_Weapon Collect_Weapon Weapon_Max Role_Max NORMAL Upgrade_Role_Common Upgrade_Weapon_Common Collect_Weapon_Common "
           "Weapon_Max_Common Role_Max_Common NORMAL_Common Collect_Pet_Common Upgrade_Pet_Common PET_MAX_Common Collect_Pet Upgrade_Pet PET_MAX "
           "Update_SchoolBus SchoolBus_Max NewYearActivity_NotRoleMax NewYearActivity_RoleMax";
}

// One suggestion of what to improve next, from the table "notice_config".
struct NoticeItem {
    int id = 0;
    int noticeType = 0;    // a NoticeType
    std::string strTitle;  // usually the words of its button
    std::string message;   // "|" parts two lines; "%%" in the first stands for a share of all players

    NoticeType type() const { return NoticeType(noticeType); }
    struct Lines {
        std::string first, second;
    };
    Lines lines(int percent) const;  // of the message, as the player reads them
    static void describe(Description<NoticeItem>& d);
};
