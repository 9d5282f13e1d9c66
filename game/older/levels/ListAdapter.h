#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"

class LittleLevelData;

// The rows of a CustomGrid.
class ListAdapter : public Component {
public:
    bool isDirty = false;

    virtual void OnItem(int index, int viewIndex, Node& item) = 0;  // shows that row in the item of that slot
    virtual int getCount() const = 0;
    virtual Row<LittleLevelData> getItem(int index) const = 0;
    virtual Ref<Node> getGameObejct(int index) const = 0;  // the item that shows the row, or null
    virtual bool isInitFinish() const { return true; }     // until then the grid shows its first rows and ignores scrolling
    void OnNotify() { isDirty = true; }                    // the rows have changed
};
