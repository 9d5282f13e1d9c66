#pragma once
#include "engine/widgets/Panel.h"

// The root of a screen: <PanelRoot motion="pop" shade="0.62"/>. It blocks all touches to what is behind the screen,
// unless it is `open`, as the display of a run is.
// The screen appears and disappears with its motion, which moves the child "window", or the whole screen if there is
// none. This is only visual: a panel responds as soon as it is shown, and is gone as soon as it is hidden.
// A page that hides the one from which it opens takes "fadeOut", or it would rise out of black.
class PanelRoot : public Panel {
public:
    enum class Motion { None, Pop, Rise, Fade, FadeOut };
    Motion motion = Motion::None;
    float shade = 0;  // how much it darkens what is behind it
    bool open = false;

    void leave();  // called by the panel manager before it hides the panel
    void created() override;
    void enabled() override;
    static void describe(Description<PanelRoot>& d);

private:
    Node& window() const;
    bool isPage() const { return !open && shade <= 0; }  // hides what is behind it
    // A page that appears or leaves changes at once what is behind the windows. In that frame their shades don't fade either: they
    // would darken the page to which a window has led, and light up what is behind a window to which a page leads back.
    static void cut();
    // Where one window replaces another, its shade goes on from the other's, whichever of them is the first to change. Else what is
    // behind both would light up between them.
    void darken();
    static inline Ref<PanelRoot> newest;  // of those with a shade
    Ref<Node> behind;                     // blocks the touches and holds the shade
    Vec3 place;                           // the window's position at rest
};
constexpr const char* namesOf(PanelRoot::Motion) { return "none pop rise fade fadeOut"; }
