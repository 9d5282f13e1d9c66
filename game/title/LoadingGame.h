#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class LoadingBar;
class Toggle;

// The first picture of the game: it loads behind a bar, then asks for consent to the agreements, and leads to
// the title. A new player reads the agreements' page first. The title opens only then, with its
// gifts, adverts and sounds.
class LoadingGame : public GameScreen<LoadingGame> {
public:
    static constexpr const char* Name = "LoadingGame";

    CallBack_Void onConsent;  // opens the first menu, once this screen has closed

    void StartGame();  // the start button: only with the box ticked
    void OnbtnUserPrivacyClick();
    void OnbtnUserServiceClick();
    void OnClickAge();
    void OnClose() override;  // leaves the game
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
    Ref<Node> policyTips, policyTut;  // what is said without consent, and what points at the box
    bool loading = false;             // the menu's scene is on its way
};
