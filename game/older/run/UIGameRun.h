#pragma once
#include "engine/scene/Component.h"

// The older display of a run, which GameRunUI has replaced. It hides itself as soon as it is made, and from then
// on only keeps what the run tells and asks it.
class UIGameRun : public Component {
public:
    static Ref<UIGameRun> instance;
    float scaleTime = 5;  // seconds for which a tool is offered; forest bosses wait as long for a shield
    bool isToolsShow = false;

    static void make();                  // unless it is there
    void SetToolsVisible(bool visible);  // and no tool is asked for any more

    void created() override;
    static void describe(Description<UIGameRun>& d);
};
