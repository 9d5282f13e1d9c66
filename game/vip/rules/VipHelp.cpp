#include "game/vip/rules/VipHelp.h"
#include "engine/base/Text.h"

std::vector<ItemStack> VipHelp::changeStringToItems(std::string_view str, std::vector<ItemStack>& showResult) {
    const std::vector<ItemStack> items = itemStacksOf(str, "VipLevelMessage, Daily_Props_Str");
    showResult.clear();
    for (const ItemStack& item : items)
        if (item.level == 1)  // the entry's third number
            showResult.push_back(item);
    return items;
}
std::vector<std::string> VipHelp::changeStringToStrings(std::string_view str) {
    std::vector<std::string> lines;
    for (const std::string_view line : Parts(str, '#'))
        if (!line.empty())
            lines.emplace_back(line);
    return lines;
}
