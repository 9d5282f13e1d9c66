#pragma once
#include "engine/scene/Component.h"
class Label;
class Sprite;

// A progress bar with a figure that runs along it (screens/loading/parts/loading_bar).
class LoadingBar : public Component {
public:
    void show(float progress);  // 0 … 1
    void created() override;
    static void describe(Description<LoadingBar>& d);

private:
    Ref<Sprite> spProgress;
    Ref<Label> labProgress;
    Ref<Node> tran;                  // the runner
    int percent = -1;                // as shown
    bool rounded = false;            // the percentage; otherwise it is cut off, and 100 % means that all is loaded
    float divider = -50, drop = 15;  // from this x on the runner is drawn lower, by so much
    Vec3 start;                      // of the runner
};
