#pragma once
#include "game/ui/Listeners.h"
class Label;
class Widget;

// One floating tip: it rises to its top position while it fades in, stays, rises on and fades out. The
// panel manager uses it again and again. Tips that are up at the same time stand above each other.
class UIAlertItem : public Component {
public:
    static constexpr Vec3 FROM{0, 100, -500}, TO{0, 250, -500}, END{0, 400, -500};
    static constexpr float TIME = 3;  // seconds: half of it rising, half of it staying

    // Told (item, true) when it leaves its top position and (item, false) when it has gone.
    Listeners<UIAlertItem&, bool> mEvt;
    void showTip(const std::string& tips, float delayTime = 0, float time = TIME, Vec3 fromPos = FROM, Vec3 toPos = TO, Vec3 endPos = END);
    void makeRoom(float room) { lifted += room; }      // another tip begins below it
    float distanceTo(const UIAlertItem& below) const;  // between their middles, so that neither covers the other
    float lift() const { return lifted; }
    bool begun() const { return phase != Waiting; }

    void animationStep(float dt) override;
    static void describe(Description<UIAlertItem>& d);

private:
    enum Phase { Waiting, Up, Leaving } phase = Waiting;
    void fit();
    Ref<Label> tipLabel;
    Ref<Widget> back;             // behind the text, as wide as it needs
    Ref<Node> body;               // text and back; it is moved up for others
    float left = 0, time = TIME;  // left: seconds of this phase
    Vec3 toPos, endPos;
    float lifted = 0;  // to make room for the tips below it
};
