#include "game/older/levels/CustomGrid.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/ScrollView.h"
#include "game/older/levels/ListAdapter.h"
#include <cmath>
#include <utility>

static constexpr float ITEM_SCALE = 0.9f, SPRING = 13, PAST_THE_END = 15;
static constexpr int SPARE_ITEMS = 2, PARKED_ROWS_ABOVE = 10;

void CustomGrid::created() {
    mDrag = node().componentAbove<ScrollView>();
    restY = mDrag->node().localPosition().y;
    CreateItem();
}
void CustomGrid::CreateItem() {
    const int lines = int(std::ceil(mDrag->window().size().y / float(m_cellHeight))) + SPARE_ITEMS;
    for (int line = int(m_cellList.size()); line < lines; ++line) {
        Node& item = *m_cellList.emplace_back(Templates::current().copy(Item, node(), false));
        item.name = textOf("Item{}", line);
        item.setLocalScale(ITEM_SCALE);
        item.setLocalPosition({float(startX), float(m_cellHeight * PARKED_ROWS_ABOVE), 0});
    }
}
float CustomGrid::scrolled() const { return mDrag->node().localPosition().y - restY; }

void CustomGrid::SetAdapter(ListAdapter& adapter) {
    mAdapter = &adapter;
    Refresh();
}
void CustomGrid::Refresh() {
    Validate();
    UpdateBounds(mAdapter->getCount());
    if (fromBottom && mAdapter->isInitFinish())
        ScorllToBottom();
}
void CustomGrid::Validate() {
    const int first = mAdapter->isInitFinish() ? max(int(std::floor((max(scrolled(), 0.0f) - delayY()) / float(m_cellHeight))), 0) : 0;
    for (int slot = 0; slot < int(m_cellList.size()); ++slot) {
        Node& item = *m_cellList[std::size_t(slot)];
        const int row = first + slot;
        if (row >= mAdapter->getCount()) {
            item.setLocalPosition({0, float(m_cellHeight * PARKED_ROWS_ABOVE), 0});
            continue;
        }
        item.setLocalPosition({item.localPosition().x, -float(row * m_cellHeight) - delayY(), 0});
        item.setActive(true);
        mAdapter->OnItem(row, slot, item);
    }
}
void CustomGrid::UpdateBounds(int count) {
    const float top = node().localPosition().y, half = float(m_cellWidth) / 2;
    mDrag->setContent({{-half, top - float(count * m_cellHeight) - delayY() - yOffset}, {half, top}});
    mDrag->pullBack(true);
}
void CustomGrid::ScorllToBottom() {
    const float way = yOffset + float(mAdapter->getCount() * m_cellHeight) - mDrag->window().size().y + delayY() + PAST_THE_END;
    mDrag->springTo({mDrag->node().localPosition().x, restY + way}, SPRING);
}
void CustomGrid::frameStep(float dt) {
    if (deltaTime > 0) {
        deltaTime -= dt;
        return;
    }
    if (!mAdapter || !mAdapter->getCount() || !mAdapter->isInitFinish())
        return;
    if (std::exchange(lastY, scrolled()) != scrolled())
        Validate();
    if (std::exchange(mAdapter->isDirty, false))
        Refresh();
}

void CustomGrid::describe(Description<CustomGrid>& d) { FIELDS(d, Item, m_cellHeight, m_cellWidth, startX, fromBottom, yOffset); }
