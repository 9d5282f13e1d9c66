#pragma once
#include "engine/scene/Component.h"

class Routine;

// Two borrowed figures that run off ahead of the hero, ever faster, and go back to their owners when they are out of sight.
class TeamTrigger : public Component {
public:
    static constexpr std::size_t MEMBERS = 2;

    std::vector<Ref<Node>> heroPoint;  // where each member sets out
    float startSpeed = 0, accelerate = 0;
    Ref<Node> heroParent[MEMBERS];  // where each belongs
    Ref<Node> heroTeam[MEMBERS];    // among the run's loose things while they run

    std::vector<Ref<Node>> members;  // hidden figures of its own, for a road that lends it none

    void Active();    // borrows `members`, and they set out
    void startRun();  // starts HeroRun on this component
    Routine HeroRun();
    void RecyleHeroTeam();
    void disabled() override;
    static void describe(Description<TeamTrigger>& d);

private:
    float curTime = 0;
};
