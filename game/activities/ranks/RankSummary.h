#pragma once
#include "engine/scene/Component.h"

class Label;
class RankManager;

// What both rank screens show beside their rows: the time left, and the player's own rank and score.
class RankSummary : public Component {
public:
    // True once, at the very first opening of a rank screen: the player then chooses a nickname before any list is fetched.
    static bool takeFirstOpening();
    void show(const RankManager& ranks);
    static void describe(Description<RankSummary>& d);

private:
    Ref<Label> timeLabel, rankLabel, scoreLabel;
};
