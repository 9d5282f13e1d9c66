#pragma once
#include <string>
template <class T> class Description;

// What one star of a level asks for, from the table "LevelConditionConfig". See starsFor().
struct LevelConditions {
    int Condition_Index = 0;
    int Condition_type = 0;  // what is measured: a ModelLevel_DatasConfig::Condition
    int Condition_Value = 0;
    std::string Condition_Desc;
    static void describe(Description<LevelConditions>& d);
};
