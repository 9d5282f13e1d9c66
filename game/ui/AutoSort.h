#pragma once
#include "engine/scene/Component.h"

enum class SortDirect { TopToBottm, BottomToTop, LeftToRight, RightToLeft };
constexpr const char* namesOf(SortDirect) { return "topToBottom bottomToTop leftToRight rightToLeft"; }

// Keeps the shown ones of its node's children in a row without gaps. The row begins where the first of
// them stands in the template, and their order there is their order for good. A child with a UISortItem
// has the row arranged anew when it is shown or hidden; for others call Sort.
class AutoSort : public Component {
public:
    int itemSize = 160;  // from one to the next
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
