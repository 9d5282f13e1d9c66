#pragma once
#include "engine/scene/Component.h"
#include "game/ui/Depth.h"

// What all screens share, whatever their class. A screen derives from GameScreen, below.
class AnyScreen : public Component {
public:
    // The close button and the back key. By default it closes the screen for good.
    virtual void OnClose();
    // Shows what the saved game and the tables say: what the player owns, what the day still offers, what things cost. It runs when
    // the screen opens and in each frame in which one of them has changed, whoever changed it, also below other screens. It only
    // reads: to save here is a fault.
    virtual void refresh() {}
    static void describe(Description<AnyScreen>& d);

protected:
    // The panel manager's methods, so that a screen's header needn't include it.
    static Ref<Node> showPanel(const char* name, int depth);
    static void hidePanel(const char* name, bool destroy);
    static bool isPanelShown(const char* name);
    virtual const char* panelName() const = 0;
};

// The base of a screen: `class GiftUI : public GameScreen<GiftUI>`, with a constant `Name` that names its
// layout, content/screens/SUBJECT/Name.xml. README.md beside this file shows a whole screen.
// Screens that share more name their own AnyScreen subclass as `Base`.
template <class Own, class Base = AnyScreen> class GameScreen : public Base {
public:
    // The screen that is shown, or hidden and kept. Null before its first showing and after close().
    static inline Ref<Own> instance;

    // Shows the screen; setUp() and enabled() have run when this returns. Null if the layout is missing.
    static Ref<Own> open(int depth = Depth::Page) {
        const Ref<Node> panel = AnyScreen::showPanel(Own::Name, depth);
        return panel ? panel->template component<Own>() : nullptr;
    }
    // Destroys the screen. It stays usable until the frame ends, so a method may go on after closing it.
    static void close() { AnyScreen::hidePanel(Own::Name, true); }
    // Hides the screen and keeps it as it is for the next open().
    static void hide() { AnyScreen::hidePanel(Own::Name, false); }
    static bool isOpen() { return AnyScreen::isPanelShown(Own::Name); }

    // Takes the place of created(): called once, when `instance` is set.
    virtual void setUp() {}
    void created() final {
        instance = static_cast<Own*>(this);
        setUp();
    }

private:
    const char* panelName() const final { return Own::Name; }
};
