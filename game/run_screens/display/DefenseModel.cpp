/*
 * Lays out one sign per wave along a vertical track and moves the hero's mark up it as progress is
 * reported. Show() builds the signs and must come before changeMyPoint(), which does nothing while
 * there are none. Reaching the last wave shows the warning, and a delayed call then raises the
 * event; Hide() clears all of this, and Show() begins with it to start afresh.
 */
#include "game/run_screens/display/DefenseModel.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/run_screens/display/Shout.h"

static constexpr float FOOT = 20, LENGTH = 360;  // of the track
static constexpr int MOST_WAVES = 20;            // more don't fit on it

void DefenseModel::Show() {
    Hide();
    // At least one sign is made, so back() below is valid: a total of 0 gives 1, a total of 30
    // gives 20.
    points.resize(std::size_t(clamp(GameDataManager::getVali(G_DataType::Task_Total), 1, MOST_WAVES)));
    for (std::size_t i = 0; i < points.size(); ++i) {
        const Ref<Node> point = Templates::current().copy("screens/run_screens/parts/wave", *pointContainer);
        point->setLocalPosition({0, heightOf(float(i)), 0});
        points[i] = point->component<Sprite>();
    }
    points.back()->setPicture("boss_sign");
    points.back()->size = {60, 0};
    myPoint->setLocalPosition({0, FOOT, 0});
    passed->fill = 0;
    track->setActive(true);
}
void DefenseModel::Hide() {
    for (Node& point : pointContainer->children())
        point.destroy();
    points.clear();
    completeRound = 0;
    track->setActive(false);
    warning->hide();
    // A warning still running must not raise the event for a defence that is over.
    cancel(&DefenseModel::sendEvent);
}
// Of five waves, number 2 lies at 20 + 360 * 2 / 4 = 200. A single wave stays at the foot, which
// also avoids dividing by zero, and numbers past the last wave stop at the top.
float DefenseModel::heightOf(float number) const { return FOOT + (points.size() < 2 ? 0 : LENGTH * min(number / float(points.size() - 1), 1.0f)); }

void DefenseModel::changeMyPoint(float number) {
    if (points.empty())
        return;
    const int last = int(points.size()) - 1;
    myPoint->setLocalPosition({0, heightOf(number), 0});
    passed->fill = (heightOf(number) - FOOT) / LENGTH;
    // A wave is marked as won once progress has gone beyond it: 2.0 leaves the sign at index 2
    // alone, 2.1 marks it. Each call marks one sign at most, so a jump over several waves is
    // caught up in the calls that follow.
    if (number > float(completeRound) && completeRound <= last) {
        Sprite& point = *points[std::size_t(completeRound++)];
        point.setPicture("defend_win");
        point.node().component<Tween>()->restart();
    }
    if (number >= float(last))
        showWarning();
}
// The run reports its progress in every step, so a running warning isn't restarted.
void DefenseModel::showWarning() {
    if (pending(&DefenseModel::sendEvent))
        return;
    warning->show();
    after(warning->seconds, &DefenseModel::sendEvent);
}
void DefenseModel::sendEvent() { GameEventDispatcher::dispatcherEvent(LastDefenseEvent()); }

void DefenseModel::describe(Description<DefenseModel>& d) { CHILDREN(d, track, myPoint, pointContainer, passed, warning); }
