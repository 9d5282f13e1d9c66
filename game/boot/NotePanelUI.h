#pragma once
#include "engine/scene/Component.h"
class Label;

enum class NoteType { About, Help };

// Who made the game, or how it is played, in the words of this edition's services. Where they have none, in the
// game's own. NotePanelUI::Show(NoteType::Help)
class NotePanelUI : public Component {
public:
    static constexpr const char* Name = "NotePanelUI";
    static void Show(NoteType type);
    void OnClose();
    static void describe(Description<NotePanelUI>& d);
private:
    Ref<Label> labTitle, labNote;
    Ref<Node> aboutPicture, helpPicture;
};
