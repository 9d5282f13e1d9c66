#pragma once
#include "engine/scene/Component.h"
class Label;
class Shout;

// A banner on the display of a run that announces a task's success or failure.
class TaskInfo : public Component {
public:
    void showFailed() { show(false); }
    void showSuccess(std::string_view msg);  // `msg` names the reward
    void hide();
    static void describe(Description<TaskInfo>& d);

private:
    void show(bool succeeded);
    Ref<Shout> anima;
    Ref<Node> rlMessage1, rlMessage2;
    Ref<Label> labReward;
};
