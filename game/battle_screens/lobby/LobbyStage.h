#pragma once
#include "engine/scene/Component.h"
#include "game/battle/rules/BattleSetup.h"
class HeroView;
class Label;
class Model;
class PetView;
class PipRow;

// The picture of the battle lobby: today's boss, and in front of him the two heroes with their pets.
class LobbyStage : public Component {
public:
    void showTeam(BattlePlayerModel main, BattlePlayerModel helper);
    void showBoss(int fightsWon);  // he grows angrier with each of today's defeats

    static void describe(Description<LobbyStage>& d);

private:
    Ref<HeroView> mainHero, helpHero;
    Ref<PetView> mainPet, helpPet;
    Ref<Node> vacancy;
    Ref<Model> boss;
    Ref<Label> labFight;
    Ref<PipRow> fights;
};
