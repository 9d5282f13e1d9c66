#pragma once
#include "engine/scene/Component.h"
class Label;
struct NoteInfo;

// A few words in a bubble, on the label "labMsg" below it. With a NimAnimation on its node it comes and
// goes by that, else at once.
class GuideNoteUI : public Component {
public:
    void Show(const std::string& msg);
    void Hide(bool force);  // force: at once
    static void describe(Description<GuideNoteUI>& d);

private:
    NoteInfo note() const;
    Ref<Label> labMsg;
};
