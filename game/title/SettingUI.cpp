/*
 * Runs the settings screen. Each time it is enabled it reads the licence text, fits the window's
 * height to it and writes the sound label. The click handlers either change the sound here or hand
 * over to the note panel and the SDK calls.
 */
#include "game/title/SettingUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/VexCommonAPI.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/kit/DialogFrame.h"

static constexpr float HEIGHT = 510, HEIGHT_WITH_LICENCE = 590;

void SettingUI::enabled() {
    const std::string licence = VexCommonAPI::GetGameLicense();
    netLab->setText(licence);
    // Only the height changes, the width is kept: 510 without a licence, 590 with one, which
    // leaves 80 more for its line.
    window->setSize({window->size.x, licence.empty() ? HEIGHT : HEIGHT_WITH_LICENCE});
    showSound();
}
void SettingUI::showSound() { soundLab->setText(NimUIInterface::soundOn() ? "声音:开" : "声音:关"); }
void SettingUI::OnClickSound() {
    // The switch comes first, since showSound() reads the state back rather than keeping a copy.
    UIBgMusicManager::instance->switchSound();
    showSound();
    // The mode panel shows the music state too, but it need not exist while the settings are open.
    if (SelectModePanel::instance)
        SelectModePanel::instance->showMusic();
}
void SettingUI::OpenNotePanel(NoteType type) {
    // Hides the settings first, so that the note doesn't open beside them.
    CloseView();
    NotePanelUI::Show(type);
}
void SettingUI::OnClickPrivacy() { UserJumpAPI::jumpUserprivacyPage(); }
void SettingUI::OnClickUserAgreement() { UserJumpAPI::jumpUserServerPage(); }
void SettingUI::OnClickPersonalInfo() { VexCommonAPI::ShowPersionInfo(); }
void SettingUI::OnClickSDKList() { VexCommonAPI::ShowSDKInfo(); }
void SettingUI::OnClickDataDelete() {
    VexCommonAPI::AccountCancellation([](bool) {});
}
void SettingUI::OnClickService() { TarnellSDK::openKefu(); }

void SettingUI::describe(Description<SettingUI>& d) {
    CHILDREN(d, window, soundLab, netLab);
    MESSAGES(d, OnClickSound, OnClickHelp, OnClickAbout, OnClickPrivacy, OnClickUserAgreement, OnClickPersonalInfo, OnClickSDKList, OnClickDataDelete,
             OnClickService, CloseView, OnClickClose);
}
