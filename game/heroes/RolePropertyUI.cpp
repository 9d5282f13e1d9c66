/*
 * Fills three rows of title, pips and figure from one level record. Both public methods only
 * choose the bars; fill() compares the record with the hero, level and figures of its last call to
 * decide what is animated.
 */
#include "game/heroes/RolePropertyUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/ui/CountUp.h"
#include "game/ui/kit/PipRow.h"

void RolePropertyUI::FillLevelInfo(const RoleLevelProperty& record) {
    fill(record,
         {{"攻击:", record.attackLevel, int(record.attack)}, {"防御:", record.defenseLevel, 0}, {"生命:", record.lifeLevel, record.lifeLevel}});
}

void RolePropertyUI::FillWakeLevelInfo(const RoleLevelProperty& record) {
    fill(record, {{"觉醒:", record.skillLevel, 0}, {"威力:", record.powerLevel, 0}, {"加成:", record.additionLevel, 0}});
}

void RolePropertyUI::fill(const RoleLevelProperty& record, std::initializer_list<Bar> bars) {
    const bool grown = record.itemId == hero && record.level > level;
    hero = record.itemId;
    level = record.level;
    figures.resize(bars.size());
    spStarLevel->setValue(record.level, grown);

    // Bars and rows are paired by position, so the layout needs a row with title, pips and figure
    // for each bar.
    auto row = rows->children().begin();
    auto before = figures.begin();
    for (const Bar& bar : bars) {
        (*row).child("title")->component<Label>()->setText(bar.title);
        (*row).child("pips")->component<PipRow>()->setValue(bar.pips, grown);
        Node& figure = *(*row).child("figure");
        figure.setActive(bar.figure > 0);
        // When a hero grows from 120 to 150, the count starts at 120; otherwise it starts and ends
        // at 150.
        if (bar.figure != *before)
            figure.component<CountUp>()->count(bar.figure, grown ? *before : bar.figure);
        *before++ = bar.figure;
        ++row;
    }
}

void RolePropertyUI::describe(Description<RolePropertyUI>& d) { FIELDS(d, spStarLevel, rows); }
