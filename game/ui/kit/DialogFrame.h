#pragma once
#include "engine/widgets/Sprite.h"
class Label;

// The panel of a dialog with its title ribbon and its close button (screens/kit/dialog). Both follow the
// panel's size, and the close button calls the screen's OnClose(). A screen may bind "ribbon/labTitle" and
// "btnClose" to change them: the ribbon follows its text, and is hidden without one.
//
//     <use template="screens/kit/dialog" name="window"> <set size="600 400" title="提 示" tone="red"/> … </use>
class DialogFrame : public Sprite {
public:
    enum class Tone { Blue, Red, Yellow, Green, Purple };

    void setSize(Vec2 size);

    void created() override;
    void lateStep(float) override;
    static void describe(Description<DialogFrame>& d);

private:
    void fitRibbon();
    std::string title;  // what the ribbon was fitted to
    Tone tone = Tone::Blue;
    bool closable = true;
    Ref<Sprite> ribbon;
    Ref<Label> labTitle;
    Ref<Node> btnClose;
};
constexpr const char* namesOf(DialogFrame::Tone) { return "blue red yellow green purple"; }
