#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class LoadingBar;
class Toggle;

// The first screen: it loads the menus behind a progress bar and then asks for consent to the agreements, with a box
// that a new player ticks himself. The title, which brings gifts, adverts and sounds, opens only after consent.
//
// The layout has another page, `firstPolicyRoot`, that explains the agreements and asks as well. A start leaves it out,
// because nobody should have to say the same thing twice.
class LoadingGame : public GameScreen<LoadingGame> {
public:
    static constexpr const char* Name = "LoadingGame";

    CallBack_Void onConsent;  // opens the first menu, once this screen has closed

    void StartGame();  // the start button: only with the box ticked
    void OnbtnUserPrivacyClick();
    void OnbtnUserServiceClick();
    void OnClickAge();
    void OnClose() override;  // asks whether to end the game
    void OnAgreeBtnClick();
    void OnDisagreeBtnClick();
    static bool IsNewUser();
    static void GetAdPage();  // the services' announcements

    void setUp() override;
    void started() override;
    void frameStep(float dt) override;
    static void describe(Description<LoadingGame>& d);

private:
    Routine load();
    void rehearse();
    Routine remind();
    void showPolicy(bool firstUse);
    void OnConsent(Toggle& box);
    void ShowExitGame();
    Ref<LoadingBar> bar;
    Ref<Toggle> toggle;
    Ref<Node> policyRoot, firstPolicyRoot, loadingRoot, originLabelRoot;
    Ref<Node> policyTips, policyTut;  // the tip after a start without consent, and the hint that points at the box
    bool loading = false;             // the menu scene is being loaded
};
