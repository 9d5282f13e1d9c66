/*
 * Collects the active children, sorts them by name if asked, and sets their local x and y while
 * keeping z.
 */
#include "engine/widgets/Grid.h"
#include "engine/scene/Description.h"
#include <algorithm>

void Grid::layOut() {
    due = false;
    items.clear();
    for (Node& child : node().children())
        if (child.active())
            items.push_back(&child);
    if (sorted)
        std::sort(items.begin(), items.end(), [](const Node* a, const Node* b) { return a->name < b->name; });
    const int count = int(items.size()), across = columns > 0 ? min(columns, count) : count;
    const Vec2 side = placeOf(pivot);
    // With three columns of 100 and a centred pivot, `left` is -100 and the columns are at -100, 0
    // and 100. Without items `across` is 0, but the loop that divides by it does not run.
    const float left = -float(across - 1) * cell.x * side.x, top = float(rows() - 1) * cell.y * (1 - side.y);
    for (int i = 0; i < count; ++i) {
        Node& item = *items[std::size_t(i)];
        item.setLocalPosition({left + float(i % across) * cell.x, top - float(i / across) * cell.y, item.localPosition().z});
    }
}
int Grid::rows() const {
    const int count = int(items.size());
    // Rounds up: 7 items in 3 columns take 3 rows.
    return columns > 0 ? (count + columns - 1) / columns : min(count, 1);
}
void Grid::describe(Description<Grid>& d) {
    FIELDS(d, cell, columns, sorted, pivot);
    MESSAGES(d, layOut, layOutLater);
}
