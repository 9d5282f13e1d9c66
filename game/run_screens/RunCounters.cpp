/*
 * Polls the run's counters every frame and passes each to a piece that remembers what it last
 * showed, so unchanged numbers cost only a comparison. created() ties the labels and heart sprites
 * to those pieces, and enabled() refreshes everything at once, so that no old value is seen after
 * the bar was hidden.
 */
#include "game/run_screens/RunCounters.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/run_screens/HurtVeil.h"

using Data = GameDataManager;
static constexpr float BEAT = 1.5f, BEAT_TIME = 0.35f; // of a heart that was lost or won: its size at first, seconds

void RunCounters::created() {
    coins.label = labCoin;
    kills.label = labKiller;
    distance.label = labDistance;
    // The order of the children is the order of the lives: index 0 is the last heart to go out.
    for (const Node& heart : lifes->children())
        hearts.push_back(heart.component<Sprite>());
}
void RunCounters::enabled() {
    spLogo->setPicture(RoleConfig::getRoleShownConfig(HeroId(Data::getCurrentRoleId())).middleLogoName);
    preBlood = -1;                                     // what changed while it was hidden is not told as a blow
    frameStep(0);
}
void RunCounters::frameStep(float) {
    coins.show(Data::getVali(G_DataType::Coin_Collection));
    kills.show(Data::getVali(G_DataType::Kill_NPC));
    // The fraction is cut off, so the text is written once per whole metre and not in every frame.
    distance.show(int(Data::getValf(G_DataType::Distance_Game)), "{}米");
    setBloods(Data::getVali(G_DataType::Health), Data::getVali(G_DataType::Health_Max));
}
void RunCounters::Counter::show(int value, const char* pattern) {
    // shown starts at -1, so a counter that begins at 0 is still written the first time.
    if (value == shown)
        return;
    shown = value;
    label->setText(textOf(pattern, value));
}

void RunCounters::setBloods(int blood, int most) {
    if (blood == preBlood && most == mostBlood)
        return;
    for (int i = 0; i < int(hearts.size()); ++i) {
        Sprite& heart = *hearts[std::size_t(i)];
        // Lives above the maximum get hearts too: 4 of 3 shows four full ones, 2 of 3 shows two
        // full and one empty.
        heart.node().setActive(i < max(blood, most));
        heart.setPicture(i < blood ? "heart" : "heart_off");
        // Only hearts whose state flipped beat. Going from 3 lives to 2 changes index 2 alone.
        if (preBlood >= 0 && (i < blood) != (i < preBlood)) {
            heart.node().setLocalScale({BEAT, BEAT, 1});
            ScaleTween::begin(heart.node(), {1, 1, 1}, BEAT_TIME);
        }
    }
    if (blood < preBlood)
        hurt->show();
    preBlood = blood;
    mostBlood = most;
}

void RunCounters::describe(Description<RunCounters>& d) {
    using T = RunCounters;
    d.field("hurt", &T::hurt).child("spLogo", &T::spLogo).child("lifes", &T::lifes).child("labCoin", &T::labCoin).child("labKiller", &T::labKiller)
        .child("labDistance", &T::labDistance);
}
