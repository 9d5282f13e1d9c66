/*
 * Shows the state of a hero's puzzle. show() sets texts and pictures and hides the pieces, then a
 * routine reveals those the player has, each after the previous drop has ended.
 */
#include "game/battle_screens/result/PingTuUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/battle/rules/HeroPuzzle.h"
#include "game/core/ItemManager.h"

void PingTuUI::show(const HeroPuzzle& puzzle) {
    node().setActive(true);
    labMessage->setText(puzzle.hasNewPiece ? "集满拼图即可免费召唤" : "很可惜，本次未能获得碎片");
    labHero->node().setActive(puzzle.hasNewPiece);
    // A negative hero number is looked up as item 0.
    labHero->setText(ItemManager::instance->GetItem(max(puzzle.hero.value, 0)).name);
    background->setPicture(puzzle.prefix + "0");
    int number = 0;
    // Pictures go by the order of the children, from 1, as 0 is the board. The routine finds them
    // by name, so "part1" must be the first child.
    for (Node& part : parts->children()) {
        part.component<Sprite>()->setPicture(textOf("{}{}", puzzle.prefix, ++number));
        part.setActive(false);
    }
    complete->setActive(false);
    // A routine left from an earlier call would go on revealing pieces of the old puzzle.
    endRoutines();
    run(SPTweenScale(puzzle.pieces));
}

Routine PingTuUI::SPTweenScale(int tweenSPCount) {
    for (int number = 1; number <= tweenSPCount; ++number) {
        const Ref<Tween> drop = parts->child(textOf("part{}", number))->component<Tween>();
        drop->node().setActive(true);
        drop->restart();
        AWAIT(seconds(drop->duration));
    }
    // With fewer pieces than the puzzle has, the finished picture stays hidden.
    complete->setActive(tweenSPCount == HeroPuzzle::PIECES);
}

void PingTuUI::describe(Description<PingTuUI>& d) { CHILDREN(d, background, labMessage, labHero, parts, complete); }
