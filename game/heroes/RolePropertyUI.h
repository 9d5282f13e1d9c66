#pragma once
#include "engine/scene/Component.h"
class PipRow;
struct RoleLevelProperty;

// A hero's stars and his three bars with their figures, at one level. When the same hero is shown one step further,
// the new pips pop and the figures count up.
class RolePropertyUI : public Component {
public:
    void FillLevelInfo(const RoleLevelProperty& record);      // attack, defence, life
    void FillWakeLevelInfo(const RoleLevelProperty& record);  // the three bars of an awakened hero
    static void describe(Description<RolePropertyUI>& d);

private:
    struct Bar {
        const char* title;
        int pips, figure;  // a figure of 0 isn't shown
    };
    void fill(const RoleLevelProperty& record, std::initializer_list<Bar> bars);

    Ref<PipRow> spStarLevel;
    Ref<Node> rows;
    int hero = 0, level = 0;   // as last shown
    std::vector<int> figures;  // likewise
};
