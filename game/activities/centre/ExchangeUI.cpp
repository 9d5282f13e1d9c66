#include "game/activities/centre/ExchangeUI.h"
#include "engine/scene/Description.h"
#include "game/activities/centre/ExchangeItemUI.h"
#include "game/ui/kit/RowList.h"

static const std::vector<ExchangeItem> NO_ROWS;

ExchangeUI::ExchangeUI() : lstExcItemVO(File_Name, NO_ROWS, nullptr, &ExchangeItem::broken) {}

void ExchangeUI::setUp() {
    lstExcItemVO.reload();
    lstExcItemVO.listeners.push_back(this);
}

void ExchangeUI::Refresh() {
    tranContainer->show<ExchangeItemUI>(int(lstExcItemVO.rows().size()),
                                        [this](ExchangeItemUI& row, int index) { row.bindData(lstExcItemVO.rows().at(std::size_t(index))); });
}

void ExchangeUI::describe(Description<ExchangeUI>& d) { CHILDREN(d, tranContainer); }
