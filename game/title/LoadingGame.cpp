#include "game/title/LoadingGame.h"
#include "engine/app/Game.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/TextureWidget.h"
#include "engine/widgets/Toggle.h"
#include "game/loading/LoadingBar.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sdk/StepLoggers.h"
#include "game/sdk/VexCommonAPI.h"
#include "game/title/AgeUI.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/UIManager.h"

static constexpr const char *CONSENT = "isFirstPolityTut", *AGREED = "Is_New_User_Tolvermarsh1";  // saved names
static constexpr float LOGO_ONLY = 0.4f, UNTIL_REHEARSAL = 1.2f, FOR_MANAGERS = 2, AFTER_LOADING = 0.1f, TIP_LASTS = 2, EXIT_AFTER = 0.2f;  // seconds
static constexpr float ONE_FRAME = 0.001f;  // seconds; shorter than any frame

// --- Loading ---

void LoadingGame::setUp() {
    DevieceLogManager::SendEnterGameStep();
    StepLoggerManager::SendStep(2);
}
// There is nothing else to show yet, so the first frame waits for its textures.
static void waitForPicture(TextureWidget& widget) {
    const std::string name(widget.picture());
    if (const Picture* picture = widget.node().shown() && Pictures::present() ? Pictures::current().find(name) : nullptr)
        widget.setPicture(picture, name);
}
void LoadingGame::started() {
    node().eachBelow<TextureWidget>(waitForPicture);
    run(load());
}

// At first there is only the logo, because the bar's textures are still loading.
Routine LoadingGame::load() {
    DevieceLogManager::SendLoadingStart();
    AWAIT(seconds(LOGO_ONLY));
    loadingRoot->setActive(true);
    AWAIT(seconds(UNTIL_REHEARSAL - LOGO_ONLY));
    rehearse();
    AWAIT(seconds(FOR_MANAGERS - UNTIL_REHEARSAL));
    Scenes::current().load("world/menu");
    loading = true;
    DevieceLogManager::SendLoadingFinish();
    StepLoggerManager::SendStep(3);
    UIManager::instance->Prepare(SelectModePanel::Name);
    AWAIT(until([] { return !Scenes::current().loading(); }));
    AWAIT(seconds(AFTER_LOADING));
    loadingRoot->setActive(false);
    showPolicy(false);
    AWAIT(nextFrame());
    if (Preferences::current().getInt(CONSENT) == 0) {
        toggle->setValue(false);
        policyTut->setActive(true);
    }
    toggle->changed.add(this, &LoadingGame::OnConsent);
    GetAdPage();
}
// Drawing a figure and fading out a dialog are slow the first time, so both are done once while the player waits anyway.
void LoadingGame::rehearse() {
    if (!Game::present())
        return;
    Game::current().renderer.rehearse();
    Canvas::current().leaveImage(node(), ONE_FRAME);
}
void LoadingGame::frameStep(float) {
    if (loading)
        bar->show(Scenes::current().progress());
}
void LoadingGame::GetAdPage() {
    if (!Platform::isAndroid())
        return;
    logDetail("公告: GetAdPage");
    PlatformClass(PlatformClass::Game).call("getAdPage");
}

// --- Consent ---

bool LoadingGame::IsNewUser() { return Preferences::current().getInt(AGREED) == 0; }

void LoadingGame::showPolicy(bool firstUse) {
    firstPolicyRoot->setActive(firstUse);
    policyRoot->setActive(!firstUse);
    originLabelRoot->setActive(!firstUse);
}
void LoadingGame::OnAgreeBtnClick() {
    showPolicy(false);
    Preferences::current().setInt(AGREED, 1);
}
void LoadingGame::OnDisagreeBtnClick() { DeviceServices::quit(); }

void LoadingGame::OnConsent(Toggle& box) {
    Preferences::current().setInt(CONSENT, int(box.value()));
    policyTut->setActive(false);
}
void LoadingGame::StartGame() {
    if (toggle->value()) {
        close();
        onConsent();
    } else if (!policyTips->active())
        run(remind());
}
Routine LoadingGame::remind() {
    policyTips->setActive(true);
    AWAIT(seconds(TIP_LASTS));
    policyTips->setActive(false);
}

// --- Other buttons ---

void LoadingGame::OnbtnUserPrivacyClick() { UserJumpAPI::jumpUserprivacyPage(); }
void LoadingGame::OnbtnUserServiceClick() { UserJumpAPI::jumpUserServerPage(); }
void LoadingGame::OnClickAge() { AgeUI::Show(); }
void LoadingGame::OnClose() { after(EXIT_AFTER, &LoadingGame::ShowExitGame); }
void LoadingGame::ShowExitGame() { SDKManager::channel().ExitGame(); }

void LoadingGame::describe(Description<LoadingGame>& d) {
    CHILDREN(d, bar, toggle, policyRoot, firstPolicyRoot, loadingRoot, originLabelRoot, policyTips, policyTut);
    MESSAGES(d, StartGame, OnbtnUserPrivacyClick, OnbtnUserServiceClick, OnClickAge, OnAgreeBtnClick, OnDisagreeBtnClick);
}
