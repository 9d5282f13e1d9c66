#include "game/vip/rules/VipLevelMessage.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/Limits.h"
#include "game/vip/rules/VipHelp.h"

static constexpr Limit<VipLevelMessage> LIMITS[] = {{"price", &VipLevelMessage::price, 0, 10'000}, {"time", &VipLevelMessage::time, -1, 10'000}};
static constexpr int MOST_A_DAY = 100;

void VipLevelMessage::InitData() {
    _Vip_Props = _Vip_Show_Props = {};
    _Vip_Show_Attrs.clear();
    _Coin_Add = _Score_Add = _Prop_Time_Add = "";
    _Free_Restart_Time = _Free_Lottery_Time = 0;
}
void VipLevelMessage::analyzeData() {
    InitData();
    _Vip_Props = VipHelp::changeStringToItems(Daily_Props_Str, _Vip_Show_Props);
    _Vip_Show_Attrs = VipHelp::changeStringToStrings(Show_Attributes_Str);
    for (const std::string_view entry : Parts(Act_Attributes_Str, ','))
        readPrivilege(entry);
}
// "0_10%" is a bonus of coins, "3_2" two revivals a day.
void VipLevelMessage::readPrivilege(std::string_view entry) {
    const std::size_t mark = entry.find('_');
    const int type = mark == entry.npos ? -1 : intOf(entry.substr(0, mark), -1);
    const std::string_view value = entry.substr(mark + 1);
    const auto timesADay = [&] {
        const int times = clamp(intOf(value), 0, MOST_A_DAY);
        if (times != intOf(value))
            logWarning("VipLevelMessage, {}: \"{}\" counts as {} times a day", level, entry, times);
        return times;
    };
    switch (VipBuff(type)) {
    case VipBuff::Coin_Add: _Coin_Add = value; break;
    case VipBuff::Score_Add: _Score_Add = value; break;
    case VipBuff::Prop_Time_Add: _Prop_Time_Add = value; break;
    case VipBuff::Free_Restart_Time: _Free_Restart_Time = timesADay(); break;
    case VipBuff::Free_Lottery_Time: _Free_Lottery_Time = timesADay(); break;
    default:
        if (type < 0 && !entry.empty())
            logWarning("VipLevelMessage, {}: Act_Attributes_Str has \"{}\"", level, entry);
    }
}

const char* VipLevelMessage::mend(VipLevelMessage& row) {
    keepWithin(LIMITS, row, "VipLevelMessage", row.level);
    return row.level < 1 ? "level" : nullptr;
}
void VipLevelMessage::describe(Description<VipLevelMessage>& d) {
    FIELDS(d, level, name, price, time, Daily_Props_Str, Act_Attributes_Str, Show_Attributes_Str, IconName);
}
