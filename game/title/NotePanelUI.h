#pragma once
#include "game/ui/GameScreen.h"
class Label;

enum class NoteType { About, Help };

// The page about the game, or the help page. The text comes from this edition's services; if they have none, the game
// shows its own. NotePanelUI::Show(NoteType::Help)
class NotePanelUI : public GameScreen<NotePanelUI> {
public:
    static constexpr const char* Name = "NotePanelUI";
    static void Show(NoteType type);
    void OnClose() override { hide(); }
    static void describe(Description<NotePanelUI>& d);

private:
    std::string IosAboutString, IosHelpString;  // the iOS edition has no service to ask
    Ref<Label> labTitle, labNote;
    Ref<Node> aboutPicture, helpPicture;
};
