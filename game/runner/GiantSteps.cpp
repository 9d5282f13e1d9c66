#include "game/runner/GiantSteps.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/ScreenShake.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>
#include <numbers>
#include <utility>

static constexpr float LANDS = 0.66f;            // a share of the clip in which he changes and leaps into the air
static constexpr float JERKS = 3, JERK = 0.09f;  // the second: a share of his growth

// His body has its size and its place at once, as what he touches must know them; only his figure takes its time.
void GiantSteps::grow(float dt, float wanted) {
    if (wanted != to) {
        aside = wanted > to ? hero().curRoleTrans->localPosition().x * wanted : 0;
        from = size;
        to = wanted;
        growing = 0;
    } else if (size == to)
        return;
    growing += dt;
    const float t = min(growing / growth, 1.0f);
    size = t < 1 ? mix(from, to, t - JERK * std::sin(2 * std::numbers::pi_v<float> * JERKS * t)) : to;
    hero().curRoleTrans->setLocalScale(size / to);
    hero().curRoleTrans->moveTo({aside * (1 - t) * (1 - t) / to, 0, 0});
}

void GiantSteps::stamp() {
    const Player& h = hero();
    ModelControl& model = *h.modelControl;
    const bool stands = h.curSpeed == 0;
    const bool lands = model.isPlaying(model.changeName) && model.curAniState->normalisedTime() > LANDS;
    if (lands || model.isPlaying(model.changeStayName) || model.isPlaying(model.of(model.runName))
        || model.isPlaying(stands ? clip : model.of(model.standName)))
        model.PlayAnimation(stands ? model.of(model.standName) : clip);
    if (!model.isPlaying(clip))
        return;
    const int now = model.curAniState->normalisedTime() < 0.5f ? 1 : 2;
    if (std::exchange(foot, now) == now)
        return;
    playEffect(step);
    if (ScreenShake::self)
        ScreenShake::self->StartUpDownEffect();
}

void GiantSteps::strike() {
    ModelControl& model = *hero().modelControl;
    if (hero().curSpeed > 0 || model.isPlaying(model.changeName))
        return;
    model.GetAniamtionTimeAndPlay(blows.at(blow));  // without a blend: whom he strikes flinches already
    model.PlayAndQueue(blows.at(blow), model.of(model.standName));
    blow = (blow + 1) % blows.size();
}

void GiantSteps::lateStep(float dt) {
    Player& h = hero();
    if (!h.modelControl || !h.curRoleTrans || h.CheckGamePause())
        return;
    const bool giant = ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED);
    grow(dt, giant ? h.m_playerContainer->localScale().y : 1);
    if (giant)
        stamp();
    else {
        foot = 0;
        if (wasGiant && h.modelControl->isPlaying(clip))
            h.curSpeed > 0 ? h.modelControl->playRun() : h.modelControl->PlayStand();
    }
    wasGiant = giant;
}

void GiantSteps::describe(Description<GiantSteps>& d) { FIELDS(d, step, clip, blows, growth); }
