#include "game/vip/rules/VipLevelMessage.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/Limits.h"

static constexpr Limit<VipLevelMessage> LIMITS[] = {
    {"price", &VipLevelMessage::price, 0, 10'000},
    {"time", &VipLevelMessage::time, -1, 10'000},
    {"Act_Attributes_Str", &VipLevelMessage::_Free_Restart_Time, 0, 100},
    {"Act_Attributes_Str", &VipLevelMessage::_Free_Lottery_Time, 0, 100},
};

// "0_10%,3_2": the bonus of coins, and two revivals a day.
static void readPrivileges(VipLevelMessage& row) {
    for (const std::string_view entry : Parts(row.Act_Attributes_Str, ',')) {
        const std::size_t mark = entry.find('_');
        const int type = mark == entry.npos ? -1 : intOf(entry.substr(0, mark), -1);
        const std::string_view value = entry.substr(mark + 1);
        switch (type) {
        case 0: row._Coin_Add = value; break;
        case 1: row._Score_Add = value; break;
        case 2: row._Prop_Time_Add = value; break;
        case 3: row._Free_Restart_Time = intOf(value); break;
        case 4: row._Free_Lottery_Time = intOf(value); break;
        default:
            if (type < 0 && !entry.empty())
                logWarning("VipLevelMessage, {}: Act_Attributes_Str has \"{}\"", row.level, entry);
        }
    }
}

const char* VipLevelMessage::mend(VipLevelMessage& row) {
    row._Vip_Props = itemStacksOf(row.Daily_Props_Str, textOf("VipLevelMessage, {}: Daily_Props_Str", row.level));
    for (const ItemStack& item : row._Vip_Props)
        if (item.level == 1)  // the third number: shown
            row._Vip_Show_Props.push_back(item);
    for (const std::string_view line : Parts(row.Show_Attributes_Str, '#'))
        if (!line.empty())
            row._Vip_Show_Attrs.emplace_back(line);
    readPrivileges(row);
    keepWithin(LIMITS, row, "VipLevelMessage", row.level);
    return row.level < 1 ? "level" : nullptr;
}
void VipLevelMessage::describe(Description<VipLevelMessage>& d) {
    FIELDS(d, level, name, price, time, Daily_Props_Str, Act_Attributes_Str, Show_Attributes_Str, IconName);
}
