#pragma once

enum class RoadType {
    Type_Tutorial_Forest,
    Type_Tutorial_Snowfield,
    Type_Forest_Normal,
    Type_Forest_Disaster,
    Type_Forest_Reward,
    Type_Road_Snowfield,
    Type_Road_Palace,
    Type_Boss_Stone,
    Type_Boss_Move,
    Type_Boss_Tree
};

// A stretch of road by its kind and its number of pieces.
struct RoadConfig {
    using enum RoadType;

    RoadType roadType = Type_Tutorial_Forest;
    int roadCount = 0;

    bool IsTutorialRoad() const { return roadType == Type_Tutorial_Forest || roadType == Type_Tutorial_Snowfield; }
    bool IsForestDisaster() const { return roadType == Type_Forest_Disaster; }
    bool IsForestReward() const { return roadType == Type_Forest_Reward; }
    bool IsBossRoad() const { return IsBossStone() || IsBossTree(); }  // the moving boss has no road of his own
    bool IsBossStone() const { return roadType == Type_Boss_Stone; }
    bool IsBossMove() const { return roadType == Type_Boss_Move; }
    bool IsBossTree() const { return roadType == Type_Boss_Tree; }

    // The follow camera's zone on this road.
    int GetRoadLevel() const {
        constexpr int PALACE = 3, SNOWFIELD = 4, FOREST = 6;
        if (roadType == Type_Tutorial_Snowfield || roadType == Type_Road_Snowfield)
            return SNOWFIELD;
        return roadType == Type_Road_Palace ? PALACE : FOREST;
    }
};
