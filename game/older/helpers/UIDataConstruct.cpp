#include "game/older/helpers/UIDataConstruct.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include <algorithm>

static constexpr int OF_A_RUN[] = {GS_GAME_PAUSE,     GS_GAME_OVER_ACCOUNT, GS_GAME_RUN,    GS_GAME_RUN_ITEM,
                                   GS_GAME_RUN_SKILL, GS_GAME_RUN_ROLE,     GS_GAME_DIEOVER};

void UIDataConstruct::show() {
    const NimUIInterface& ui = Older::ui();
    const bool running = std::ranges::count(OF_A_RUN, ui.getState());
    coins->setText(textOf("{}", running ? ui.GetShowCoin() : ui.getHeroCoins()));
    if (ofRun)
        ofRun->setActive(running);
    if (diamond)
        diamond->setText(textOf("{}", ui.getHeroDiamonts()));
}

void UIDataConstruct::describe(Description<UIDataConstruct>& d) { FIELDS(d, coins, diamond, ofRun); }
