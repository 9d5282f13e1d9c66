#include "game/run_screens/display/MissionLine.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/level_map/rules/LevelMission.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/FlyingIcons.h"
#include "game/run_screens/display/RunNews.h"
#include "game/run_screens/display/Shout.h"

using Data = GameDataManager;
using enum EMissionType;
static constexpr int HURRY = 10;  // the last seconds, in which the bar is red
static constexpr float FLYING_SIZE = 60;
static constexpr Vec3 BELOW_BOSS{0, -66, 0};  // where the line moves while a boss's health bar is shown
static constexpr float SMALL = 0.8f;          // its scale there

// What the hero still does between his goal and the exit isn't asked for, so it isn't counted.
static int doneOf(int wanted, int counted) { return clamp(counted, 0, wanted); }

// Defence, timed search, escort and coin shower end when the time is up.
static bool endsWithTime(EMissionType type) { return (type >= _11_防守成功 && type <= _13_护送到终点) || type == _17_限时金币大联欢; }

void MissionLine::init(Row<LevelMission> mission) {
    line->setActive(bool(mission));
    success->hide();
    if (!mission)
        return;
    type = mission->type();
    icon->setPicture(mission->Mission_Icon);
    fill->setPicture("bar_yellow");
    tick->node().setActive(false);
    labFinds->node().setActive(type == _12_收集卷轴_);
    shown = total = finds = -1;
    seconds = mission->Mission_Value;
    isCounting = false;
    frameStep(0);
}
void MissionLine::frameStep(float) {
    if (!line->active())
        return;
    makeRoom();
    endsWithTime(type) ? showCountdown() : showProgress();
    if (labFinds->node().active())
        showFinds();
}

void MissionLine::makeRoom() {
    if (const Vec3 place = boss->active() ? BELOW_BOSS : Vec3{}; place.y != line->localPosition().y) {
        line->setLocalPosition(place);
        line->setLocalScale(place.y < 0 ? SMALL : 1);
    }
}
void MissionLine::showProgress() {
    // The goal is counted before the hero's step, so its metres would often be one behind those of the counter above.
    const int ran = type == _02_奔跑距离 ? int(Data::getValf(G_DataType::Distance_Game)) : 0;
    const int wanted = Data::getVali(G_DataType::Task_Total);
    const int done = doneOf(wanted, max(Data::getVali(G_DataType::Task_Progress), ran));
    if (done == shown && wanted == total)
        return;
    if (done > shown && shown >= 0 && type != _02_奔跑距离) {  // metres change too fast for a flight each
        GameRunUI::instance->icons->send(icon->picture(), FLYING_SIZE, icon->node(), pulse);
        if (type == _10_收集卷轴)
            GameRunUI::instance->news->showRewardTips(1, "卷轴");
    }
    shown = done;
    total = wanted;
    labTarget->setText(textOf("{}/{}", shown, total));
    bar->setValue(total > 0 ? float(shown) / float(total) : 0);
}
void MissionLine::showCountdown() {
    const int counted = max(Data::getVali(G_DataType::Game_Time_Remain), 0);
    isCounting = isCounting || counted > 0;
    const int left = isCounting ? counted : seconds;
    if (left == shown)
        return;
    shown = left;
    total = max(total, left);
    labTarget->setText(minutesText(left % 3600));
    bar->setValue(total > 0 ? float(left) / float(total) : 0);
    if (tick->node().active())
        return;
    fill->setPicture(left > HURRY ? "bar_blue" : "bar_red");
    if (left <= HURRY)
        PlayTaskAnima();
}
// A timed search needs the line for its countdown, so the count stands below the icon.
void MissionLine::showFinds() {
    const int wanted = Data::getVali(G_DataType::Task_Total), done = doneOf(wanted, Data::getVali(G_DataType::Task_Progress));
    if (done == finds)
        return;
    if (done > finds && finds >= 0)
        GameRunUI::instance->icons->send(icon->picture(), FLYING_SIZE, icon->node(), pulse);
    finds = done;
    labFinds->setText(textOf("{}/{}", finds, wanted));
}
void MissionLine::PlayTaskAnima() { icon->node().component<Tween>()->restart(); }

void MissionLine::showSuccess() {
    if (!line->active() || tick->node().active())
        return;
    fill->setPicture("bar_green");
    tick->node().setActive(true);
    tick->restart();
    success->show();
}

void MissionLine::describe(Description<MissionLine>& d) {
    using T = MissionLine;
    FIELDS(d, boss);
    CHILDREN(d, line, icon, labTarget, labFinds);
    d.child("progress", &T::bar);
    d.child("bar", &T::fill);
    CHILDREN(d, tick, success);
}
