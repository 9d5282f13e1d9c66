#pragma once
#include "engine/scene/Component.h"
#include "engine/widgets/Widget.h"

// Arranges the active children of its node in cells, row by row from the top left, when it is enabled and at each
// layOut(). Children that are added later keep their position until then.
class Grid : public Component {
public:
    Vec2 cell{100, 100};
    int columns = 0;               // 0: all in one row
    bool sorted = false;           // by name instead of in tree order
    Pivot pivot = Pivot::TopLeft;  // the point of the grid that is placed at the node, measured between the centres of the outer cells

    void layOut();
    void layOutLater() { due = true; }  // at the end of this frame's steps
    int rows() const;                   // in the last layout

    void enabled() override { layOut(); }
    void lateStep(float) override {
        if (due)
            layOut();
    }
    static void describe(Description<Grid>& d);

private:
    std::vector<Node*> items;
    bool due = false;
};
