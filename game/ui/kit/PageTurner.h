#pragma once
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"
#include <optional>
class TouchArea;

// The ways to turn pages without a button: a swipe to the side, and the keys that change lanes in a run. It turns them only
// while its screen is the top one.
//
//     <PageTurner previous="PrizeCupMainPanel.OnClickPrev" next="PrizeCupMainPanel.OnClickNext"/>
class PageTurner : public Component {
public:
    bool listens = true;

    void inputStep() override;
    void disabled() override { start.reset(); }  // or the tap that left and the one that returns would make a swipe
    static void describe(Description<PageTurner>& d);

private:
    void followFinger();

    Handlers previous, next;
    Ref<TouchArea> except;      // a drag that begins there is no swipe
    std::optional<Vec2> start;  // of a touch that may still turn a page, on the canvas
};
