#pragma once
#include "engine/scene/Component.h"
class Label;
class Shout;

// A banner on a run's display that tells how a task has ended.
class TaskInfo : public Component {
public:
    void showFailed() { show(false); }
    void showSuccess(std::string_view msg);  // what it has brought
    void hide();
    static void describe(Description<TaskInfo>& d);

private:
    void show(bool succeeded);
    Ref<Shout> anima;
    Ref<Node> rlMessage1, rlMessage2;
    Ref<Label> labReward;
};
