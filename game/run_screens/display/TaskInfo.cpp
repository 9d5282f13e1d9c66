/*
 * Switches between the message of failure and that of success, so that one of them is active, and
 * leaves the appearing, fading and hiding to a Shout. The reward is written before the banner
 * starts.
 */
#include "game/run_screens/display/TaskInfo.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/run_screens/display/Shout.h"

void TaskInfo::showSuccess(std::string_view msg) {
    labReward->setText(msg);
    show(true);
}
void TaskInfo::show(bool succeeded) {
    rlMessage1->setActive(!succeeded);
    rlMessage2->setActive(succeeded);
    anima->show();
}
void TaskInfo::hide() { anima->hide(); }

void TaskInfo::describe(Description<TaskInfo>& d) {
    CHILDREN(d, anima, rlMessage1, rlMessage2);
    d.child("labTaskReward", &TaskInfo::labReward);
}
