#include "game/boot/drive/DisplayCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/DefenseModel.h"
#include "game/run_screens/display/TaskInfo.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"

using Given = const Driver::Arguments&;
static constexpr Vec3 CHASED{0, 16, 120};  // from the hero

static IGameInterface& screens() { return IGameInterface::current(); }
static int whole(Given given, int index) { return int(given.number(index)); }

static constexpr struct {
    const char* name;
    void (*ask)(Given);
} REQUESTS[] = {
    {"boss",
     [](Given given) {  // his life, from 0 to 1
         screens().SetBloodVisible(true, given.count() > 2);
         screens().SetBloodPercent(float(given.number(1)), float(given.number(2, 0)));
     }},
    {"angry", [](Given) { screens().PlayQuenthBossAngry(); }},
    {"waves",
     [](Given given) {
         GameDataManager::setVal(G_DataType::Task_Total, whole(given, 1));
         GameRunUI::instance->defenseModel->Show();
     }},
    {"wave", [](Given given) { screens().changeDefenseModelValue(float(given.number(1))); }},
    {"chase", [](Given given) { screens().SetChasePosition(Hero::self->node().worldPosition() + CHASED, whole(given, 1)); }},
    {"damage", [](Given given) { screens().ShowLostLifeUI(Hero::self->node().worldPosition() + CHASED, whole(given, 1)); }},
    {"escort", [](Given given) { screens().ShowBusPrompt(whole(given, 1)); }},
    {"reward", [](Given given) { screens().ShowFruitWord(whole(given, 1)); }},
    {"hit", [](Given) { screens().UpdateComboCount(-1); }},
    {"success", [](Given) { screens().ShowSuccessPrompt(); }},
    {"failure", [](Given) { GameEventDispatcher::dispatcherEvent(MissionEvent(-1, false)); }},
    {"task",
     [](Given given) {
         whole(given, 1) ? GameRunUI::instance->mTaskUIInfo->showSuccess("金币×200") : GameRunUI::instance->mTaskUIInfo->showFailed();
     }},
    {"trial", [](Given given) { GameRunUI::instance->test = whole(given, 1); }},
    {"wing", [](Given) { GameRunUI::instance->ShowWingTip(); }},
    {"talk", [](Given) { GameRunUI::instance->CheckStroy(); }},
    {"story", [](Given) { screens().ShowWhiteScreen(); }},  // of the holiday boss
    {"pickup", [](Given given) { GameEventDispatcher::dispatcherEvent(PickUpEvent(whole(given, 1), whole(given, 2))); }},
};

void addDisplayCommands(Driver& driver) {
    driver.add("display REQUEST [NUMBERS]", "makes the run's display show something; a wrong request lists them all", [](Given given) {
        require(GameRunUI::instance && Hero::self, "a run");
        std::string known;
        for (const auto& request : REQUESTS) {
            if (given.text(0) == request.name) {
                request.ask(given);
                return Driver::ok();
            }
            known.append(" ").append(request.name);
        }
        return Json::object().with("error", "one of" + known);
    });
}
