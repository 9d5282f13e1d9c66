#pragma once
#include "engine/base/Current.h"
#include <string>

enum class PayReason { Buy = 1, Unlock_Level, Upgrade_Weapon, Upgrade_Role };

// The screen on which something is spent. Modules pass larger numbers of their own, too.
enum class PayPos {
    UnDefine = -2,
    None = -1,
    AD = 1,
    选人界面,
    武器界面,
    宠物界面,
    坐骑界面,
    换肤界面,
    选关界面,
    关前推送界面,
    结算推送界面,
    升级界面,
    游戏中升级界面,
    商店界面,
    十连抽界面,
    大转盘界面,
    VIP界面,
    运行界面,
    死亡复活界面,
    提升能力界面,
    账号升级界面,
    掉落礼包,
    大礼包界面,
    关卡结算界面,
    翻牌界面,
    结束重新开始游戏界面,
    游戏自定义开始 = 30
};

// Why the player is about to spend. It is set before a purchase is tried, and the spending log includes it. There is only
// one, which each purchase overwrites.
struct PayLogInfo {
    PayReason type = PayReason(0);
    int itemId = 0, level = 0, pos = 0;  // the item; its level or count; a number that the page may choose
    PayPos path = PayPos(0);
    std::string extra = {};
    int time = 0;  // seconds since the program started
};
class PayIntent : public Current<PayIntent> {
public:
    PayLogInfo last;
    static void save(PayLogInfo info);
};
