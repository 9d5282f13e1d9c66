/*
 * Hands four counters of the run to labels that count up to them, all in the same time, so that
 * they finish together.
 */
#include "game/run_screens/RunTally.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/ui/CountUp.h"

using Data = GameDataManager;

void RunTally::RefreshInfo(float seconds) {
    const auto write = [=](CountUp& label, int value) {
        // Set before count(), so that the count begun there already has the new duration.
        label.duration = seconds;
        label.count(value);
    };
    write(*labCoin, Data::getVali(G_DataType::Coin_Collection));
    write(*labScore, Data::getVali(G_DataType::Score_Game));
    write(*labDistance, int(Data::getValf(G_DataType::Distance_Game)));
    write(*labKiller, Data::getVali(G_DataType::Kill_NPC));
}

void RunTally::describe(Description<RunTally>& d) { CHILDREN(d, labCoin, labScore, labDistance, labKiller); }
