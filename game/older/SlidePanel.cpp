#include "game/older/SlidePanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/OlderMenus.h"
#include "game/older/helpers/MoveUV.h"
#include "game/older/helpers/RotateObj.h"
#include "game/older/helpers/UtilsDfriftingWord.h"
#include "game/older/heroes/UIUpdateHero.h"
#include "game/older/run_end/UIGameAccount.h"
#include "game/older/run_end/UIGameDieOver.h"
#include "game/older/run_end/UIGamePause.h"
#include <utility>

void SlidePanel::enabled() {
    TweenPositionOver = closeCurrentPanel = false;
    tp->restart();
    startMachinery();
    FlushAll();
}
void SlidePanel::OnClose() {
    Older::dialogSound();
    if (!rests() || !mayClose())
        return;
    TweenPositionOver = false;
    closeCurrentPanel = true;
    tp->playBack();
    startMachinery();
}
void SlidePanel::startMachinery() {
    const auto start = [&](auto& piece) {
        piece.tp = tp;
        piece.upTime = 0;
    };
    node().eachBelow<RotateObj>(start);
    node().eachBelow<MoveUV>(start);
}
void SlidePanel::onFinishTweenPosition() {
    TweenPositionOver = true;
    if (!std::exchange(closeCurrentPanel, false))
        return;
    hidePanel(panelName(), false);
    if (UtilsDfriftingWord::self)
        UtilsDfriftingWord::self->RemoveAllWords();
    closed();
}

Label& SlidePanel::InitLiaze(std::string_view label) { return *Templates::current().copy(label, tp->node(), false)->component<Label>(); }
void SlidePanel::drift(int key, const std::string& words) {
    Label& label = InitLiaze("screens/older/parts/drift_words");
    label.setText(words);
    OlderMenus::get();
    if (key == 0)
        UtilsDfriftingWord::self->ReMoveAll();  // figures of an earlier upgrade no longer hold
    UtilsDfriftingWord::self->pushLabel(textOf("{}", key), label);
}
void SlidePanel::driftIfGranted(int key, const std::string& words) {
    if (Older::ui().CheckNeedDriftWords())
        drift(key, words);
}

void SlidePanel::backToHeroScreen() { UIUpdateHero::Show(); }
void SlidePanel::backFromLevelUp() {
    backToHeroScreen();
    UIUpdateHero::instance->hideGlow();
}
void SlidePanel::backToRunPanel() {
    switch (Older::ui().getState()) {
    case GS_GAME_PAUSE: return UIGamePause::Show();
    case GS_GAME_OVER_ACCOUNT: return UIGameAccount::Show();
    case GS_GAME_DIEOVER: return UIGameDieOver::Show();
    }
}

void SlidePanel::describe(Description<SlidePanel>& d) {
    CHILDREN(d, tp);
    MESSAGES(d, onFinishTweenPosition, FlushAll);
}
