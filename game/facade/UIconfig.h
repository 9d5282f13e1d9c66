#pragma once

// The state of the interface (NimUIInterface::getState).
enum GS_GAME : int {
    GS_GAME_NULL = -1,
    GS_GAME_MAINMENU,
    GS_GAME_PAUSE,
    GS_GAME_OVER_ACCOUNT,
    GS_GAME_RUN,
    GS_GAME_LOAD,
    GS_GAME_HELP,
    GS_GAME_ABOUT,
    GS_GAME_UPDATE_HERO,
    GS_GAME_UPDATE_HERO_ITEM,
    GS_GAME_UPDATE_HERO_SKILL,
    GS_GAME_UPDATE_HERO_SKILL_UPDATE,
    GS_GAME_UPDATE_HERO_ROLE,
    GS_GAME_RUN_ITEM,
    GS_GAME_RUN_SKILL,
    GS_GAME_RUN_SKILL_UPDATE,
    GS_GAME_RUN_ROLE,
    GS_GAME_SHOP,
    GS_GAME_DIEOVER,
    GS_GAME_TOOLS_SHOP,
    GS_GAME_TIPSHOW,
    GS_GAME_ACTIVITYCENTER,
    GS_GAME_RANK
};

// Fixed numbers, picture names and texts of the older screens. Tables go by hero index (0 to 3), then by level.
struct UIconfig {
    static constexpr int UI_WIDTH = 720, UI_HEIGHT = 1280;
    static constexpr int RoleMax = 4, RoleMaxLevel = 5;
    static constexpr int GOTO_ITEMPANEL = 0, GOTO_ROLEPANEL = 1, GOTO_SKILLPANEL = 2;

    static constexpr int heroStars[RoleMax] = {3, 3, 4, 5};
    static constexpr int AttackAdd[RoleMax][RoleMaxLevel] = {
        {150, 250, 500, 800, 1200}, {100, 200, 400, 600, 1000}, {100, 200, 400, 600, 1000}, {200, 400, 650, 1000, 1500}};
    static constexpr int skillupdateAttack[RoleMax][4][3] = {  // by hero, kind of skill − 1 and its level
        {{3000, 5000, 8000}},
        {{2000, 3000, 5000}},
        {{-1, -1, -1}},
        {{-1, -1, -1}}};

    static constexpr const char* menulevelmoreIcon[] = {"four", "three", "two", "one", "null"};
    static constexpr const char* IconName[RoleMax] = {"hero_touxiang", "hero_touxiang2", "hero_touxiang3", "hero_touxiang4"};
    static constexpr const char* gameRunHead[RoleMax] = {"renwutouxiang", "renwutouxiang2", "renwutouxiang3", "renwutouxiang4"};
    static constexpr const char* actionName[] = {"stand", "selected"};
    static constexpr const char* skillIcon[RoleMax][5] = {{"1heroskill1", "1heroskill2", "skillall1", "skillall2", ""},
                                                          {"2heroskill1", "2heroskill2", "skillall1", "skillall2", ""},
                                                          {"3heroskill1", "3heroskill2", "skillall1", "skillall2", ""},
                                                          {"4heroskill1", "4heroskill2", "skillall1", "skillall2", ""}};
    static constexpr const char* gameAwardIcon1_name[RoleMax][6] = {{"0item1", "0item2", "0item3", "0item4", "0item5", "0item6"},
                                                                    {"1item1", "1item2", "1item3", "1item4", "1item5", "1item6"},
                                                                    {"2item1", "2item2", "2item3", "2item4", "2item5", "2item6"},
                                                                    {"3item1", "3item2", "3item3", "3item4", "3item5", "3item6"}};

    static constexpr const char* heroUpdateStartgame = "game_start";
    static constexpr const char* heroUpdateOpenHero = "open_hero";
    static constexpr const char* menuOpenHero = "openhero";
    static constexpr const char* menuUpdate = "hero_lvup";
    static constexpr const char* menuMusic = "main_music";
    static constexpr const char* menuUnMusic = "main_unmusic";
    static constexpr const char* menuLife_fill = "smallstart";
    static constexpr const char* menuLife_empty = "smallxiaoxinxin";
    static constexpr const char* getWords = "equip";
    static constexpr const char* alreadyWords = "equipalready";
    static constexpr const char* AwardsSpriteName = "button_back";
    static constexpr const char* UnAwardsSpriteName = "button_unclick";
    static constexpr const char* toTop = "toplevel";
    static constexpr const char* UntoTop = "upgrade";

    static const char* const HeroUpdate_name[RoleMax];
    static const char* const roleskillZhuanshu[RoleMax][4];
    static const char* const Equip_name[RoleMax][6];
    static const char* const Xiala_ZiTips[8];  // the text of the stage banner, by UIStoryType − 1
    // One of 15 steps of the story. Column 0 is the narration, 2 the second hero's reply, and any other the hero's reply.
    static const char* JuQingTxt(int step, int column);
};

struct UIGameConfig {
    static constexpr int roleCout = 5;  // heroes of the present roster
};
