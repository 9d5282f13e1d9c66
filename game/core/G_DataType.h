#pragma once

// The numbers of the typed values that all modules share (see GameDataManager).
enum class G_DataType : int {
    // Values that last as long as the program: the best results and what the server sent.
    Start = 0, Constant_Start = 0, Distance_Highest = 0, Score_Highest, Game_Status, Get_Pet_Distance, Card_Min_Distance,
    Card_Max_Distance, Server_CallBack, Random_Card_Num, PackageList_Data, Need_Confirm_Payment, Coin_Add_Rate, Score_Add_Rate,
    Prop_Add_Time, Prop_Add_Rate, Activity_ID, Game_Mode, GAME_CHANNEL, GAME_APP_ID, Open_Activity, Channel_Icon, CONFIG_VERSION,
    SKIP_PROP_PAGE, CLOSE_GIFT_CONFIRM, PUSH_TYPE, PROP_PUSH_TIME, AdvanceButtonPosition, Open_Gift_Reward, VIP_Button_Collection,
    Channel_ID, Channel_ScriptDefineSymbol, Need_Confirm_Currency, Constant_End = 34, D = 34,
    // Of the current run; each start of a run sets them back to 0.
    Var_Start = 35, D_Reset_At_Game_Start_Begine = 35, Distance_Game = 35, Score_Game, Game_Star, Game_Result, Coin_Collection,
    Diamond_Collectdion, Kill_NPC_Batter, Kill_NPC, Collect_Reel, Collect_Fragment, Collect_Item, Miss_NPC, Game_Time_Total,
    Game_Time_Remain, Game_Time_Start, Resurrect_Count, Dead_RoadName, Card, Box, Tutorial, 红包, 话费, 抽奖券, Tmp_Data1 = 97, Tmp_Data2,
    Tmp_Data3,
    // What was chosen for the run, and its set-up.
    D_Reset_At_Game_Start_End = 100, Role_Id, Weapon_Id, Health_Max, Health, Game_Level, Pet_ID, Rider_ID, ItemDropAdd, Role_Attack,
    Role_Defense, Weapon_Attack = 112, Weapon_Attack_Range, Last_Consume_Prop, Task_Progress, Task_Total, Weapon_Index,
    Game_Level_Type, Game_Level_Times, Car_Blood, Skin_Index, Snow_Board_Index, Status_Code, Tmp_Data4, 活动类型, 挑战选手_ID, 参赛NPC, 挑战分数,
    游戏难度, 帽子, 背包, Var_End = 149, Count
};

// The same cells, as what is picked up in a run calls them.
enum class PickUpType : int { 金币 = 39, 钻石 = 40, 积分 = 36, 碎片 = 44, 卡片 = 52, 宝箱 = 53, 抽奖券 = 57 };
