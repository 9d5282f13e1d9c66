#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
struct PayConfigItem;

// A hero to summon, the main hero's awakening, his weapon at its highest level, a pet, or no goods at all.
enum class CallHelpCondition { 推送3个中一个, 推送主将觉醒, 推送主将武器一键满级, 推送随机宠物, 推送不显示 };

// What is offered after a battle to make the team stronger. It is chosen from what the player has.
struct CallHelpDate {
    static constexpr int teachEndCallHelpId = 104;  // the hero who was lent for the teaching battle

    CallHelpCondition condition = CallHelpCondition::推送不显示;
    int id = 0;  // the item of the hero, weapon or pet

    static CallHelpDate afterFirstWin();
    static CallHelpDate forMainHero(HeroId hero);  // after every other battle
    bool hasGoods() const { return condition != CallHelpCondition::推送不显示; }
    Row<PayConfigItem> price() const;  // null without goods
};
