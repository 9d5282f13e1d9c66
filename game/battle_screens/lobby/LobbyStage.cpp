/*
 * Sets up the lobby's scene in two independent halves: showTeam() places both fighters with their
 * pets, and showBoss() derives the boss's look, the caption and the row of pips from one count of
 * victories.
 */
#include "game/battle_screens/lobby/LobbyStage.h"
#include "engine/base/Text.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/heroes/HeroView.h"
#include "game/pets/PetView.h"
#include "game/ui/kit/PipRow.h"

static void showMember(BattlePlayerModel member, HeroView& hero, PetView& pet) {
    hero.node().setActive(member.hasHero());
    if (member.hasHero())
        hero.show(HeroId(member.id));
    // The pet doesn't depend on the hero: a member without a hero can still show one.
    member.hasPet() ? pet.show(PetId(member.petId)) : pet.hide();
}

void LobbyStage::showTeam(BattlePlayerModel main, BattlePlayerModel helper) {
    showMember(main, *mainHero, *mainPet);
    showMember(helper, *helpHero, *helpPet);
    vacancy->setActive(!helper.hasHero());
}

void LobbyStage::showBoss(int fightsWon) {
    // One victory gives anger 1: the caption names fight 2, two pips are lit, "anger1" shows and
    // he stands angrily. The clamp keeps the last fight's look after further victories.
    const int anger = clamp(fightsWon, 0, PVEFigterManager::LAST_FIGHT);
    labFight->setText(textOf("今日第{}战", anger + 1));
    fights->setValue(anger + 1);
    boss->showPart("anger1", anger == 1);
    boss->showPart("anger2", anger > 1);
    const char* const pose = anger == 0 ? "stand" : "stand_angry";
    if (ClipPlayer& clips = *boss->node().component<ClipPlayer>(); clips.has(pose))
        clips.play(pose);
}

void LobbyStage::describe(Description<LobbyStage>& d) { CHILDREN(d, mainHero, helpHero, mainPet, helpPet, vacancy, boss, labFight, fights); }
