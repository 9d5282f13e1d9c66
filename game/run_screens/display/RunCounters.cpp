/*
 * Shows the state of the hero and the run by two routes. Coins, kills and distance are polled in
 * frameStep, and each Counter compares the value with the one it shows. Lives come through
 * setBloods, which compares them with preBlood to find the hearts that changed and to tell a loss
 * from a gain. In both routes −1 means that nothing has been shown yet, and refresh sets it to
 * suppress animations.
 */
#include "game/run_screens/display/RunCounters.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Shake.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/HurtVeil.h"
#include "game/run_screens/display/PropButtInfoContent.h"

using Data = GameDataManager;
static constexpr Vec3 FLINCH{0, 0, 14};  // degrees, of the portrait
static constexpr float FLINCH_TIME = 0.45f;

void RunCounters::created() {
    // The counters take over the labels and tweens that describe binds, so they are filled here,
    // before the first refresh. The distance gets no tween and rises without one.
    coins = {labCoin, coinBeat};
    kills = {labKiller, killBeat};
    distance = {labDistance};
    GameEventDispatcher::addListener(this, &RunCounters::OnEvent_Life);
}
void RunCounters::refresh() {
    spLogo->setPicture(RoleConfig::getRoleShownConfig(HeroId(Data::getCurrentRoleId())).middleLogoName);
    // Must come before the calls below. With −1 the coins and kills are rewritten without a beat,
    // and no number of lives looks like a loss. The distance has no beat to suppress, so it keeps
    // its value.
    coins.shown = kills.shown = preBlood = -1;
    setBloods(Data::getVali(G_DataType::Health));
    frameStep(0);
}

void RunCounters::RefreshCoin() { coins.show(Data::getVali(G_DataType::Coin_Collection)); }
void RunCounters::RefreshKiller() { kills.show(Data::getVali(G_DataType::Kill_NPC)); }
void RunCounters::frameStep(float) {
    RefreshCoin();
    RefreshKiller();
    // The fraction is cut off: 12.9 is shown as 12, so the label changes once per metre.
    distance.show(int(Data::getValf(G_DataType::Distance_Game)), "{}米");
}
void RunCounters::Counter::show(int value, const char* pattern) {
    if (value == shown)
        return;
    // Going from 5 to 6 plays the beat. A fall from 6 to 5, or the first value after a refresh,
    // changes only the text.
    if (beat && shown >= 0 && value > shown)
        beat->restart();
    shown = value;
    label->setText(textOf(pattern, value));
}

void RunCounters::OnEvent_Life(G_HealthEvent&) {
    if (Data::status() != GameStatus::Dead)
        GameRunUI::instance->RefreshBlood();
}
void RunCounters::showHit() {
    GameRunUI::instance->hurt->show();
    GameRunUI::instance->ShowBreath();
    Shake::turn(spLogo->node(), FLINCH, FLINCH_TIME);
}
// Lives lost while the display is hidden are not shown as a hit.
void RunCounters::setBloods(int blood) {
    if (blood < preBlood && inPlay())
        showHit();
    int i = 0;
    for (Node& heart : lifes->children()) {
        // Lives above the maximum get hearts too: 4 lives with a maximum of 3 show four full
        // hearts, while 1 life shows one full and two empty.
        heart.setActive(i < max(blood, Data::getVali(G_DataType::Health_Max)));
        heart.componentBelow<Sprite>()->setPicture(i < blood ? "geme_level" : "geme_levelbg");
        // Only hearts that fill or empty move: from 3 lives to 1 these are the second and the
        // third.
        if (preBlood >= 0 && (i < blood) != (i < preBlood))
            heart.component<Tween>()->restart();
        ++i;
    }
    // Rewound before the switch, so that a beat which ends here doesn't leave the heart halfway
    // through its move. It beats only on the last life.
    heartbeat->rewind();
    heartbeat->switchOn(blood == 1);
    preBlood = blood;
}

void RunCounters::describe(Description<RunCounters>& d) {
    using T = RunCounters;
    CHILDREN(d, spLogo, lifes);
    d.child("heart1/picture", &T::heartbeat);
    CHILDREN(d, labCoin, labKiller, labDistance);
    d.child("spCoin", &T::coinBeat);
    d.child("spKiller", &T::killBeat);
}
