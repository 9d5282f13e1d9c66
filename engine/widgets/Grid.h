#pragma once
#include "engine/scene/Component.h"
#include "engine/widgets/Widget.h"

// Lays the shown children of its node out in cells, row by row from the top left, when it comes into
// play and at each layOut(). Children that are added later stay where they are until then.
class Grid : public Component {
public:
    Vec2 cell{100, 100};
    int columns = 0;               // 0: all in one row
    bool sorted = false;           // by name instead of as they stand in the tree
    Pivot pivot = Pivot::TopLeft;  // the point of the whole grid that lies on the node's place; the outer cells' centres count

    void layOut();                      // at once
    void layOutLater() { due = true; }  // in this frame, after all rules
    int rows() const;                   // of the last time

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
