#include "game/track/zones/TeamTrigger.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Hero.h"

void TeamTrigger::Active() {
    if (heroTeam[0])
        return;
    for (std::size_t i = 0; i < MEMBERS; ++i) {
        heroTeam[i] = members.at(i);
        heroParent[i] = heroTeam[i]->parent();
        heroTeam[i]->setParent(*GameControl::self->items);
        heroTeam[i]->setWorldTurn(node().worldTurn());
        heroTeam[i]->setActive(true);
    }
    startRun();
}

void TeamTrigger::startRun() {
    curTime = 0;
    run(HeroRun());
}

Routine TeamTrigger::HeroRun() {
    for (std::size_t i = 0; i < MEMBERS; ++i)
        heroTeam[i]->setWorldPosition(heroPoint.at(i)->worldPosition());
    float covered = 0;
    while (!Hero::self->isRestart) {
        if (!GameConfig::IsGamePause())
            curTime += Stage::FIXED_STEP;
        const float offset = startSpeed * curTime + accelerate * curTime * curTime / 2;
        for (const Ref<Node>& member : heroTeam)
            RunRoad::advance(*member, offset - covered);
        covered = offset;
        if (length(heroTeam[0]->worldPosition() - Hero::self->node().worldPosition()) > Hero::self->enemyVisibleDistance) {
            RecyleHeroTeam();
            co_return;
        }
        AWAIT(::fixedStep());
    }
}

static void sendHome(Node& member, Node& home) {
    member.setParent(home);
    member.setLocalPosition({});
    member.setLocalTurn({});
    member.setLocalScale(1);
    member.setActive(false);
}

// A member that somebody else has taken meanwhile is left with them.
void TeamTrigger::RecyleHeroTeam() {
    const bool borrowed = heroParent[0] && heroParent[1];
    for (std::size_t i = 0; i < MEMBERS; ++i) {
        if (borrowed) {
            if (heroTeam[i] && GameControl::self && heroTeam[i]->parent() == GameControl::self->items)
                sendHome(*heroTeam[i], *heroParent[i]);
            heroTeam[i] = nullptr;
        }
        heroParent[i] = nullptr;
    }
}

void TeamTrigger::disabled() {
    endRoutines("HeroRun");
    RecyleHeroTeam();
}

void TeamTrigger::describe(Description<TeamTrigger>& d) {
    FIELDS(d, heroPoint, members, startSpeed, accelerate);
    MESSAGES(d, Active, startRun);
}
