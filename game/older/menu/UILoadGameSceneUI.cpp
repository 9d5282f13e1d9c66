#include "game/older/menu/UILoadGameSceneUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/heroes/UIUpdateHero.h"

static constexpr float AT_FIRST = 0.1f, CREEP = 0.1f, MOST = 0.7f;

static bool comesFromRun() {
    const int from = Older::ui().getPreState();
    return from == GS_GAME_OVER_ACCOUNT || from == GS_GAME_PAUSE;
}

void UILoadGameSceneUI::enabled() {
    uptime = 0;
    show(AT_FIRST);
}
void UILoadGameSceneUI::OnClose() {
    if (Older::ui().GetLevelLoadProgress() >= 1 && !comesFromRun())
        hide();
}
void UILoadGameSceneUI::show(float progress) {
    processSlider->setValue(progress);
    process->setText(textOf("Loading...{}%", int(progress * 100)));
}
void UILoadGameSceneUI::animationStep(float dt) {
    if (const float loaded = Older::ui().GetLevelLoadProgress(); loaded < 1) {
        uptime += dt * CREEP;
        return show(clamp(max(uptime, loaded), 0.0f, 1.0f) * MOST);
    }
    if (Older::ui().getPreState() == GS_GAME_UPDATE_HERO)
        hide();
    if (!comesFromRun())
        return;
    hide();
    Older::ui().resumeRun();
    UIUpdateHero::Show();
    Older::heroVoice(Older::hero() + 1);
    Older::menuMusic(true);
}

void UILoadGameSceneUI::describe(Description<UILoadGameSceneUI>& d) { CHILDREN(d, process, processSlider); }
