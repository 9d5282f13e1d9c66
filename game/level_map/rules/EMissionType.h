#pragma once

// What a level's mission asks for. The numbers are those of the table "MissionConfig".
enum class EMissionType {
    _BEG = 1,
    _01_收集金币 = 1,    // collect coins
    _02_奔跑距离,        // run a distance
    _03_砍杀怪物,        // kill monsters
    _04_砍杀乌鸦,        // kill crows
    _05_砍杀炸弹怪,      // kill bomb carriers
    _06_击毁敌方飞机,    // destroy planes
    _07_砍杀石头人,      // kill stone men
    _08_砍杀飞行怪,      // kill flyers
    _09_boss,            // a boss
    _10_收集卷轴,        // collect scrolls
    _11_防守成功,        // hold out for a time
    _12_收集卷轴_,       // collect scrolls in time
    _13_护送到终点,      // escort the bus to the end
    _14_击败BOSS,        // defeat the boss
    _15_抵挡三次攻击,    // withstand three waves
    _16_打败BOSS,        // beat the boss
    _17_限时金币大联欢,  // collect coins in time
    _18_打败Quenth王,    // beat the holiday boss
    _END
};
