#pragma once
#include "game/ui/Listeners.h"
class Label;
class Widget;

// A floating tip: it rises to its top position while it fades in, stays there, then rises on and fades out. The panel
// manager reuses it. Tips that are visible at the same time are stacked.
class UIAlertItem : public Component {
public:
    static constexpr Vec3 FROM{0, 100, -500}, TO{0, 250, -500}, END{0, 400, -500};
    static constexpr float TIME = 3;  // seconds: half of it rising, half of it staying

    // Called with (item, true) when the tip leaves its top position, and with (item, false) when it has disappeared.
    Listeners<UIAlertItem&, bool> mEvt;
    std::string panelName;  // of the panel with which it leaves; empty: none
    void showTip(const std::string& tips, float delayTime = 0, float time = TIME, Vec3 fromPos = FROM, Vec3 toPos = TO, Vec3 endPos = END);
    void leave();                                      // at once, or without ever appearing
    void makeRoom(float room) { lifted += room; }      // for another tip below it, or for a page
    void freeCorners();                                // for the keys that leave a page: it fits between them
    float distanceTo(const UIAlertItem& below) const;  // between their centres, so that neither covers the other
    float lift() const { return lifted; }
    float top() const;  // where its upper edge comes to rest
    bool isList() const;
    bool begun() const { return phase != Waiting; }

    void animationStep(float dt) override;
    static void describe(Description<UIAlertItem>& d);

private:
    enum Phase { Waiting, Up, Leaving } phase = Waiting;
    void fit();
    Ref<Label> tipLabel;
    Ref<Widget> back;             // the background, which fits the text
    Ref<Node> body;               // text and background; moves up to make room
    float left = 0, time = TIME;  // left: seconds until the next phase
    Vec3 toPos, endPos;
    float lifted = 0;  // how far `body` moves up for the tips below it
    float narrow = 1;  // the scale of `body`
};
