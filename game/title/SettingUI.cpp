#include "game/title/SettingUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sdk/VexCommonAPI.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/title/SelectModePanel.h"

void SettingUI::enabled() {
    netLab->setText(VexCommonAPI::GetGameLicense());
    showSound();
}
void SettingUI::showSound() { soundLab->setText(NimUIInterface::soundOn() ? "声音:开" : "声音:关"); }
void SettingUI::OnClickSound() {
    UIBgMusicManager::instance->switchSound();
    showSound();
    if (SelectModePanel::instance)
        SelectModePanel::instance->showMusic();
}
void SettingUI::OpenNotePanel(NoteType type) {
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
    CHILDREN(d, soundLab, netLab);
    MESSAGES(d, OnClickSound, OnClickHelp, OnClickAbout, OnClickPrivacy, OnClickUserAgreement, OnClickPersonalInfo, OnClickSDKList, OnClickDataDelete,
             OnClickService, CloseView, OnClickClose);
}
