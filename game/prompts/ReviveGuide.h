#pragma once
#include "engine/scene/Component.h"
class Label;
class Widget;

struct GuidUIStepItem {
    Ref<Widget> target;
    int depath = 0;  // its depth from this step on
    static void describe(Description<GuidUIStepItem>& d);
};
struct GuidUIStep {
    int depthOfSahder = 0;  // of the shade: what lies under it can't be tapped
    Vec3 finderPos;         // where the finger points
    std::string hint;
    std::vector<GuidUIStepItem> infos;
    static void describe(Description<GuidUIStep>& d);
};

// Leads a new player through his first revival: a shade covers all but one button, and a finger points at that.
class ReviveGuide : public Component {
public:
    void begin();
    void RefreshResurrectGuid();  // the next step, or the end after the last
    void end();
    bool running() const { return isResurrectGuid; }
    bool atFirstStep() const { return isResurrectGuid && resurrectGuidStep == 1; }
    static void describe(Description<ReviveGuide>& d);

private:
    std::vector<GuidUIStep> steps;
    Ref<Node> rlContent, rlFinger;
    Ref<Widget> rlShader;
    Ref<Label> labHint;
    bool isResurrectGuid = false;
    std::size_t resurrectGuidStep = 0;  // the next one
};
