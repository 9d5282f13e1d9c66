#pragma once
#include "engine/widgets/Panel.h"

// The root of a screen: <PanelRoot motion="pop" shade="0.62"/>. What all screens have in common stands
// here. No finger reaches what lies below a panel, unless it is `open`, as the display of a run is.
// It comes in and leaves with its motion, which moves the node "window" below it, or else all of it.
// That is only to be seen: a panel answers as soon as it is shown, and is gone once it was hidden.
class PanelRoot : public Panel {
public:
    enum class Motion { None, Pop, Rise, Fade };
    Motion motion = Motion::None;
    float shade = 0;  // how dark all that lies behind it becomes
    bool open = false;

    void leave();  // for the panel manager, before it hides the panel
    void created() override;
    void enabled() override;
    static void describe(Description<PanelRoot>& d);

private:
    Node& window() const;
    Ref<Node> behind;  // holds the touches, and the shade
    Vec3 place;        // of the window
};
constexpr const char* namesOf(PanelRoot::Motion) { return "none pop rise fade"; }
