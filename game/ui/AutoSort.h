#pragma once
#include "engine/scene/Component.h"

enum class SortDirect { TopToBottm, BottomToTop, LeftToRight, RightToLeft };
constexpr const char* namesOf(SortDirect) { return "topToBottom bottomToTop leftToRight rightToLeft"; }

// Arranges the active children of its node in a row without gaps. The row begins where the first child is placed in the
// template, and keeps the template's order. A child with a UISortItem rearranges the row when it is shown or hidden; for
// others call Sort().
class AutoSort : public Component {
public:
    int itemSize = 160;  // distance between neighbours
    SortDirect direct = SortDirect::BottomToTop;

    void GOPositionAdaption();
    void Sort() { GOPositionAdaption(); }
    void created() override;
    void enabled() override { Sort(); }
    static void describe(Description<AutoSort>& d);

private:
    std::vector<Ref<Node>> sorts;
    Vec3 anchorPos;
};
