#include "game/older/run_end/RunFigures.h"
#include "engine/base/Text.h"
#include "engine/data/Table.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/Ids.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/older/Older.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/TarnellSDK.h"

static constexpr double PER_COIN = 0.2, PER_METRE = 0.6;

int RunFigures::bonusCoins() {
    const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(HeroId(Older::heroItem()));
    return level ? int(level->coinAddRate * float(Older::ui().GetShowCoin()) / 100) : 0;
}
int RunFigures::score() {
    const NimUIInterface& ui = Older::ui();
    return int(ui.GetShowCoin() * PER_COIN + ui.GetShowMaxCombo() * ui.GetShowEnemykill() + ui.GetShowDistance() * PER_METRE);
}
void RunFigures::saveBests() {
    if (!RankManager::instance)
        return;
    if (RankManager::instance->SaveScore(score()))
        TarnellSDK::addRankData(score());
    RankManager::instance->SaveDistance(Older::ui().GetShowDistance());
}
void RunFigures::enabled() {
    const NimUIInterface& ui = Older::ui();
    coin->setText(textOf("{}", ui.GetShowCoin()));
    addcoin->setText(bonusCoins() ? textOf("+{}", bonusCoins()) : "");
    enemykill->setText(textOf("{}", ui.GetShowEnemykill()));
    distance->setText(textOf("{}", ui.GetShowDistance()));
    Score->setText(textOf("{}", score()));
}

void RunFigures::describe(Description<RunFigures>& d) { CHILDREN(d, coin, addcoin, enemykill, distance, Score); }
