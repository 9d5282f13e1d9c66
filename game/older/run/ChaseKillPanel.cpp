#include "game/older/run/ChaseKillPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"

static constexpr Vec3 TITLE_WAY{0, -210, 0}, PANEL_WAY{800, 0, 0};
static constexpr float SLIDE = 0.2f, AFTER_CLICK = 0.3f;
static constexpr int DOTS = 10, WHOLE_WAY = 100;

void ChaseKillPanel::created() {
    kill_p = ChaseAfter_kill->localPosition();
    title_p = ChaseAfter_title->localPosition();
}

void ChaseKillPanel::checkChaseAfter_process(int curDistance, int MaxDistance) {
    const std::string digits = textOf("{:3}", clamp(MaxDistance - curDistance, 0, 999));
    std::size_t place = 0;
    Distance_Num->eachBelow<Sprite>([&](Sprite& digit) {
        const char figure = digits.at(place++);
        digit.setPicture(figure == ' ' ? "" : textOf("m_{}", figure));
    });
    const int lit = MaxDistance ? curDistance * DOTS / MaxDistance : 0;
    int dot = 0;
    dian_jindu->eachBelow<Sprite>([&](Sprite& sprite) { sprite.setPicture(dot++ <= lit ? "progress" : "progress_bg"); });
}

void ChaseKillPanel::PlayChaseAfterIn() {
    endRoutines();
    isOut = true;
    ChaseAfter_kill->setActive(true);
    ChaseAfter_title->setActive(true);
    PositionTween::begin(*ChaseAfter_title, title_p + TITLE_WAY, SLIDE);
    PositionTween::begin(*ChaseAfter_kill, kill_p + PANEL_WAY, SLIDE);
}
void ChaseKillPanel::ChaseAfter() { run(slideHome(SLIDE)); }
void ChaseKillPanel::PlayClickChaseAfter() { run(slideHome(AFTER_CLICK)); }
Routine ChaseKillPanel::slideHome(float time) {
    isOut = false;
    PositionTween::begin(*ChaseAfter_title, title_p, time);
    PositionTween::begin(*ChaseAfter_kill, kill_p, time);
    AWAIT(seconds(time));
    reset_ChaseAfter();
}
void ChaseKillPanel::reset_ChaseAfter() {
    isOut = false;
    ChaseAfter_title->setLocalPosition(title_p);
    ChaseAfter_kill->setLocalPosition(kill_p);
    ChaseAfter_title->setActive(false);
    ChaseAfter_kill->setActive(false);
    checkChaseAfter_process(0, WHOLE_WAY);
}

void ChaseKillPanel::describe(Description<ChaseKillPanel>& d) { CHILDREN(d, ChaseAfter_kill, ChaseAfter_title, Distance_Num, dian_jindu); }
