#pragma once
#include "engine/scene/Component.h"
#include <string>
#include <vector>

class ListAdapter;
class ScrollView;

// A vertical list below a ScrollView that keeps only as many items as fit its window, and two more. It binds them to other
// rows while it scrolls.
class CustomGrid : public Component {
public:
    void SetAdapter(ListAdapter& adapter);
    void Refresh();
    void Validate();               // binds the rows that can be seen
    void UpdateBounds(int count);  // lets the view scroll over so many rows
    void CreateItem();             // makes the items that are still missing
    void ScorllToBottom();
    void Pause(float time) { deltaTime = time; }  // no binding for so many seconds

    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<CustomGrid>& d);

private:
    float delayY() const { return float(m_cellHeight * 2 / 3); }  // the margin above the first row
    float scrolled() const;

    std::string Item;  // a template
    int m_cellHeight = 60, m_cellWidth = 700, startX = 0;
    bool fromBottom = false;
    float yOffset = 0;  // room below the rows
    std::vector<Ref<Node>> m_cellList;
    Ref<ScrollView> mDrag;
    Ref<ListAdapter> mAdapter;
    float restY = 0, lastY = -1, deltaTime = 0;
};
