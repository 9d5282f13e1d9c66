#include "game/facade/RunDisplay.h"
#include "engine/base/Logging.h"
#include "engine/scene/Stage.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UIPanelNames.h"
#include "game/facade/UIconfig.h"
#include "game/heroes/HeroDeals.h"
#include "game/ui/UIManager.h"

static constexpr const auto& game = NimUIInterface::gameInterface;
static constexpr int FIRST_HERO = 100, LAST_HERO_WITH_OWN_SKILLS = 103;

int RunDisplay::getToolsIndex(int slot) const { return slot >= 0 && slot < 5 ? toolsIndex[slot] : -1; }
void RunDisplay::setToolsIndex(UICurrencyType tool, int index) {
    const int slot = int(tool) - int(UICurrencyType::Tools1_Protect);
    if (slot >= 0 && slot < 5)
        toolsIndex[slot] = index;
    else
        logWarning("tool {} has no button", int(tool));
}

int RunDisplay::getKillNumber() const { return game->KillEnemysCount(); }
int RunDisplay::GetShowCoin() const { return int(game->CurCoin()); }
int RunDisplay::GetShowDistance() const { return int(game->CurDistance()); }
int RunDisplay::getHeroLeftLife() const { return game->Armor(); }
bool RunDisplay::isGameOver() const { return game->ShowFailDialog(); }
void RunDisplay::ContinueGame() { game->Revive(); }
float RunDisplay::getToolsUseTime(UICurrencyType tool) const { return game->GetItemValue(tool); }
// Only that panel offers tools: nobody waits for what no screen shows.
float RunDisplay::getShieldTime() const { return UIManager::instance->GetPanel(UIPanelNames::GameRunPanel) ? OFFER_TIME : 0; }
Vec2 RunDisplay::getResoureWH() { return {UIconfig::UI_WIDTH, UIconfig::UI_HEIGHT}; }
void RunDisplay::RunClickLeft_YiJiBiSha() { game->RotateIn(); }
void RunDisplay::RunClickLeft_DiJiZhuiSha() {
    if (Stage::current().find("ReverseBoss"))
        game->Dianjizhuisha();
}
void RunDisplay::RunClickLeft_protect() { UIManager::instance->CallPanelFunction(UIPanelNames::GameRunPanel, "OnClickTools_Protect"); }

void RunDisplay::setMaxChaseAfterDistance(int distance) {
    MaxChaseAfterdistance = distance;
    isNewChase = true;
}

// The skills of single heroes are numbered after the shared ones, two for each hero.
bool RunDisplay::SetSkillValue(UISkillType type, int skill_time) {
    const int hero = HeroDeals::currentHero().value;
    const bool own = type == UISkillType::Specific_1 || type == UISkillType::Specific_2;
    if (own && hero >= FIRST_HERO && hero <= LAST_HERO_WITH_OWN_SKILLS)
        type = UISkillType(int(UISkillType::Whirl_Wind) + 2 * (hero - FIRST_HERO) + int(type) - int(UISkillType::Specific_1));
    return game->SkillEvent(type, skill_time);
}
