#pragma once
#include "engine/scene/Component.h"
#include <functional>
class ScrollView;

// Creates rows from a template and reuses them. The first row is at the node's origin, the others below it, with
// `columns` side by side and centred. With columns="0" all are in one line from left to right. Directly below a
// ScrollView only the visible rows exist, so a list may have thousands.
//
//     <node name="view"> <Panel clip="true" size="560 600"/> <ScrollView/>
//       <node name="list" at="0 250"> <RowList row="screens/shop/parts/goods" cell="280 100" columns="2"/> </node>
//     </node>
//
//     list->show<GoodsRow>(int(goods.size()), [this](GoodsRow& row, int index) { row.show(goods[index]); });
//
// The function is kept and called whenever a row becomes visible. The nodes are named "row0", "row1" and so on, by index.
class RowList : public Component {
public:
    template <class Row, class Fill> void show(int count, Fill fill) {
        showNodes(count, [fill](Node& row, int index) { fill(*row.component<Row>(), index); });
    }
    void showNodes(int count, std::function<void(Node& row, int index)> fill);
    void refresh();  // fills the visible rows again
    void scrollTo(int index);
    int count() const { return total; }
    Ref<Node> rowAt(int index) const;  // null while it is out of view

    void lateStep(float) override { follow(); }
    static void describe(Description<RowList>& d);

private:
    struct Kept {
        Ref<Node> node;
        int index = -1;  // -1: spare
    };
    Ref<ScrollView> scrollView() const;
    Vec2 placeOf(int index) const;
    void setContentOf(ScrollView& view) const;
    void follow();
    void fillRow(int index);

    std::string row;
    Vec2 cell{100, 100};
    int columns = 1;
    bool centred = false;  // a single line is centred on the origin

    int total = 0, first = 0, last = 0;  // rows from `first` to before `last` exist
    std::function<void(Node&, int)> fill;
    std::vector<Kept> kept;
};
