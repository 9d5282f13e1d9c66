/*
 * Holds display texts with their defaults in the code, and makes them reachable from anywhere
 * through one shared reference, which is set when the component is created.
 */
#pragma once
#include "engine/scene/Component.h"

// The texts of the older level screens and the level list. It stands in the boot scene, which may replace any of them.
class GameStringConfig : public Component {
public:
    // Empty until created() has run, so no text can be read through it before that.
    static inline Ref<GameStringConfig> self;

    // The sentence breaks off where a number belongs, and starUnenough2 goes on after it:
    // "星级不足，需要", 3, "颗星星开启新篇章！".
    std::string starUnenough1 = "星级不足，需要";
    std::string starUnenough2 = "颗星星开启新篇章！";
    std::string gameOpen = "新开启";
    std::string gameNotOpen = "未开启";
    std::string gameComplete = "已完成";
    // The spaces between the characters are part of the text and spread a short word; some other
    // labels have them too.
    std::string gameStart = "挑  战";
    std::string gameNewState = "新任务";
    std::string gameAgain = "再次挑战";
    std::string unlockLevel = "解 锁";
    std::string EnargeCost = "体力消耗：";
    std::string gameMissionWin = "（已完成）";
    std::string gameMissionFail = "（未完成）";
    std::string GameWin = "胜  利";
    std::string GameFail = "失  败";
    std::string LevelShow_OverAccount_string_Update = "您的战力\n低于对方战力，建议升级";
    std::string LevelShow_OverAccount_btn_Update = "升  级";
    std::string LevelShow_OverAccount_string_Strong = "已有\n的小伙伴，选择了强化";
    std::string LevelShow_OverAccount_btn_Strong = "强  化";
    std::string LevelShow_OverAccount_string_RecieveWeapon = "此把武器\n能极限提升您的战斗力";
    std::string LevelShow_OverAccount_btn_RecieveWeapon = "领  取";
    std::string LevelShow_OverAccount_string_UnLock = "解锁条件未达成\n可前往已解锁关卡再次挑战";
    std::string LevelShow_OverAccount_btn_UnLock = "立即解锁";
    std::string LevelShow_OverAccount_btn_Lock = "已解锁";
    std::string Over_Win_next = "下一关";
    std::string Over_Win_Again = "再次挑战";
    std::string Over_Fail_next = "选择关卡";
    std::string Over_Fail_Again = "重新挑战";

    // If a second one is created, it takes the place of the first.
    void created() override { self = this; }
    static void describe(Description<GameStringConfig>& d);
};
