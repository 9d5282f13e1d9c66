#include "game/run_screens/RunTally.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"

using Data = GameDataManager;

void RunTally::RefreshInfo(float seconds) {
    counted = 0;
    duration = seconds;
    show(seconds > 0 ? 0 : 1);
}
void RunTally::animationStep(float dt) {
    if (counted >= duration)
        return;
    counted = min(counted + dt, duration);
    const float left = 1 - counted / duration;
    show(1 - left * left);
}
void RunTally::show(float share) {
    const auto write = [=](Label& label, int value) { label.setText(textOf("{}", int(double(share) * value))); };
    write(*labCoin, Data::getVali(G_DataType::Coin_Collection));
    write(*labScore, Data::getVali(G_DataType::Score_Game));
    write(*labDistance, int(Data::getValf(G_DataType::Distance_Game)));
    write(*labKiller, Data::getVali(G_DataType::Kill_NPC));
}

void RunTally::describe(Description<RunTally>& d) {
    using T = RunTally;
    d.child("labCoin", &T::labCoin).child("labScore", &T::labScore).child("labDistance", &T::labDistance).child("labKiller", &T::labKiller);
}
