/*
 * Declares a screen whose clicks arrive as messages without arguments. Help and About differ only
 * in the NoteType that they hand to OpenNotePanel, which hides the screen before the note is
 * shown. The close button and OnClose both go through CloseView, so a change there applies to
 * every way out.
 */
#pragma once
#include "game/title/NotePanelUI.h"
#include "game/ui/GameScreen.h"

class DialogFrame;
class Label;

// The settings: the sound switch, and the ways to the notes, the legal pages and the customer service.
class SettingUI : public GameScreen<SettingUI> {
public:
    static constexpr const char* Name = "SettingUI";
    // SettingMainUI passes this to open().
    static constexpr int DEPTH = 100;

    void OnClickSound();
    void OnClickHelp() { OpenNotePanel(NoteType::Help); }
    void OnClickAbout() { OpenNotePanel(NoteType::About); }
    void OpenNotePanel(NoteType type);
    void OnClickPrivacy();
    void OnClickUserAgreement();
    void OnClickPersonalInfo();
    void OnClickSDKList();
    void OnClickDataDelete();
    void OnClickService();
    void CloseView() { hide(); }
    void OnClickClose() { CloseView(); }
    void OnClose() override { CloseView(); }

    void enabled() override;
    static void describe(Description<SettingUI>& d);

private:
    void showSound();

    Ref<DialogFrame> window;
    Ref<Label> soundLab, netLab;
};
