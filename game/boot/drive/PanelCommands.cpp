#include "game/boot/drive/PanelCommands.h"
#include "engine/app/Driver.h"
#include "game/basics/IGameInterface.h"
#include "game/boot/ThreeLanes.h"
#include "game/core/RunChoice.h"
#include "game/core/Tips.h"
#include "game/dialogs/NoticeUI.h"
#include "game/facade/NimUIInterface.h"
#include "game/older/UITipShow.h"
#include "game/older/levels/ModelLevel_GameOver.h"
#include "game/older/levels/ModelLevel_LevelDesc.h"
#include "game/older/run/UIGameRun.h"
#include "game/older/run/UIgameEffect.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/runner/Hero.h"
#include "game/ui/UIManager.h"
#include <memory>

using Given = const Driver::Arguments&;

static bool playOlderEffect(std::string_view what, int tip) {
    constexpr Vec3 AHEAD_OF_HERO{12, 20, 60};
    constexpr int DAMAGE = 35;
    if (!UIGameRun::isOpen())
        return false;
    NimUIInterface& ui = *NimUIInterface::instance;
    if (what == "story") {
        ui.setXiaLaKuang(UIStoryType::Story1_Start);
        ui.setInstructGame(0);
    }
    if (what == "bursts" && Hero::self)
        IGameInterface::current().ShowLostLifeUI(Hero::self->node().worldPosition() + AHEAD_OF_HERO, DAMAGE);
    if (what == "buttons")
        for (const char* name : {"leftKill", "leftProtect"})
            UIgameEffect::instance->PlayLeftBtns(*UIgameEffect::instance->node().child(name));
    ui.SetLeftBtnIndex(what == "chase" ? 1 : -1);
    ui.setWarning(what == "warning");
    ui.setReadyAttack(what == "warning");
    ui.setWarningTimeNow(what == "stronger");
    ui.SetYiJiBiSha(what == "kill");
    ui.setBombCoin(what == "bursts");
    ui.setBiaoXue(what == "bursts");
    ui.setTipsShowIndex(tip);
    return true;
}

void addPanelCommands(Driver& driver) {
    driver.add("panel NAME [PRIORITY]", "opens a screen by name", [](Given given) {
        ThreeLanes::skipStart();
        UIManager::instance->ShowPanel(given.text(0), int(given.number(1, 0)));
        return Driver::ok(UIManager::instance->IsShown(given.text(0)));
    });
    driver.add("hide NAME [destroy]", "hides a screen", [](Given given) {
        UIManager::instance->HidePanel(given.text(0), given.count() > 1 && given.text(1) == "destroy");
        return Driver::ok();
    });
    const auto confirmed = std::make_shared<bool>();
    driver.add("notice TYPE TEXT", "opens a dialog", [=](Given given) {
        *confirmed = false;
        NoticeUI::Show([=](bool yes) { *confirmed = yes; }, {NoticePanelType(int(given.number(0))), given.rest(1)});
        return Driver::ok();
    });
    driver.add("confirmed", "whether the last notice was confirmed", [=](Given) { return Driver::ok(*confirmed); });
    driver.add("prompt PAGE [ITEM] [REASON]", "opens an upgrade prompt", [](Given given) {
        NoteUpgradeUI::Show(NoteUIType(int(given.number(0))), int(given.number(1, -1)), true, nullptr, ShowReason(int(given.number(2, 0))));
        return Driver::ok();
    });
    driver.add("older result|level|tip [NUMBER]", "opens what no older screen leads to: a level's result or description, or a tip", [](Given given) {
        ThreeLanes::skipStart();
        const int number = int(given.number(1, 1));
        if (given.text(0) == "result") {
            RunChoice{RunChoice::MapLevel, LevelId(number)}.begin();
            ModelLevel_GameOver::GameOverShowTime();
        } else if (given.text(0) == "level")
            ModelLevel_LevelDesc::Show(LevelId(number));
        else
            UITipShow::Show(number);
        return Driver::ok();
    });
    driver.add("effect story|chase|warning|stronger|kill|bursts|buttons|tip [NUMBER]",
               "asks the older run panel for effects that a run seldom or never brings",
               [](Given given) { return Driver::ok(playOlderEffect(given.text(0), int(given.number(1, -1)))); });
    driver.add("tip TEXT", "shows a tip", [](Given given) {
        Tips::show(given.rest(0));
        return Driver::ok();
    });
}
