#include "game/older/shops/UIGameRunToolsShop.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/OlderRows.h"
#include "game/facade/progress/UIReadData.h"
#include "game/older/Older.h"
#include "game/older/OlderPrice.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/shops/UIGameRunShop.h"
#include <algorithm>

namespace {
struct Tool {
    std::string_view name;
    UICurrencyType kind;
    const char* picture;
};
}  // namespace
using enum UICurrencyType;
static constexpr Tool TOOLS[] = {{"道具礼包", Tools_all, "tools_gift"},
                                 {"魔法护盾", Tools1_Protect, "tools_protect"},
                                 {"双倍攻击", Tools3_DoubleAttack, "tools_doubleattack"},
                                 {"生命回复", Tools4_HpRecovery, "tools_hprecover"},
                                 {"一击必杀", Tools5_YijiBisha, "tools_yjbsha"}};
static constexpr int DEPTH = 100, OF_EACH_IN_PACK = 2;
static constexpr Vec3 UP{0, 1250, 0}, DOWN{0, -1084, 0};

static const Tool* checkToolsType(std::string_view toolsName) {
    const Tool* tool = std::ranges::find(TOOLS, toolsName, &Tool::name);
    return tool == std::end(TOOLS) ? nullptr : tool;
}
static OlderPrice priceOf(const UIToolsConstruct& row) { return {OlderPrice::Currency(row.toolsPriceType), row.toolsPrice}; }

void UIGameRunToolsShop::Show() {
    Older::dialogSound();
    Older::ui().setState(GS_GAME_TOOLS_SHOP);
    open(DEPTH);
}
void UIGameRunToolsShop::enabled() {
    RunPanel::enabled();
    FlushAll();
}

int UIGameRunToolsShop::getRoleToolsNumber(std::string_view toolsName) {
    const Tool* tool = checkToolsType(toolsName);
    return tool ? Older::ui().GetPlayerCurrency(tool->kind) : 0;
}
void UIGameRunToolsShop::FlushAll() {
    int index = 0;
    for (Node& offer : offers->children()) {
        const UIToolsConstruct& row = Older::tables().tool(index++);
        const Tool* tool = checkToolsType(row.toolsName);
        const auto write = [&](const char* label, std::string_view text) { offer.below(label)->component<Label>()->setText(text); };
        offer.setActive(tool);
        if (!tool)
            continue;
        offer.child("icon")->component<Sprite>()->setPicture(tool->picture);
        offer.below("currency")->component<Sprite>()->setPicture(priceOf(row).picture());
        write("name", row.toolsName);
        write("words", row.toolsDesc);
        write("cost", textOf("{}", row.toolsPrice));
        write("owned", row.toolsPriceType == OlderPrice::Yuan ? "" : textOf("已有{}个", getRoleToolsNumber(row.toolsName)));
    }
}

void UIGameRunToolsShop::buy(int row) {
    const UIToolsConstruct& offer = Older::tables().tool(row);
    if (const Tool* tool = checkToolsType(offer.toolsName); tool && priceOf(offer).pay())
        Older::ui().PlayerAddTools(tool->kind, tool->kind == Tools_all ? OF_EACH_IN_PACK : 1);
}
void UIGameRunToolsShop::OnClickTOBuyTools(Button& button) {
    int row = 0;
    for (Node& offer : offers->children()) {
        if (button.node().parent() == &offer && !leaving())
            return buy(row);
        ++row;
    }
}
void UIGameRunToolsShop::gotoShop() {
    leave(DOWN, [] { UIGameRunShop::Show(UIGameRunShop::Origin::runToolspanel); });
}
void UIGameRunToolsShop::onClose() { leave(UP, UIGameRun::resume); }
void UIGameRunToolsShop::OnClose() {
    if (rests())
        onClose();
}

void UIGameRunToolsShop::describe(Description<UIGameRunToolsShop>& d) {
    CHILDREN(d, offers);
    MESSAGES(d, OnClickTOBuyTools, gotoShop);
}
