#include "game/activities/centre/ExchangeUI.h"
#include "engine/scene/Description.h"
#include "game/activities/centre/ExchangeItemUI.h"
#include "game/core/FileUtil.h"
#include "game/core/ItemID.h"
#include "game/ui/kit/RowList.h"

static const std::vector<ExchangeItem> NO_ROWS;

ExchangeUI::ExchangeUI() : lstExcItemVO(File_Name, NO_ROWS, nullptr, &ExchangeItem::broken) {}

void ExchangeUI::crateDeaultConfig() {
    const std::vector<ExchangeItem> offers = {{1040, ItemID::DoubleAttack, 20},
                                              {1041, ItemID::DoubleCoin, 30},
                                              {1042, ItemID::YiJiBiSha, 50},
                                              {1043, ItemID::Shield, 80},
                                              {1044, 1108, 100},
                                              {1045, 1109, 200}};
    FileUtil::writeConfigToFile(File_Name, offers, false);
}

void ExchangeUI::setUp() {
    mScroller->setTarget(this);
    lstExcItemVO.reload();
    lstExcItemVO.listeners.push_back(this);
}

void ExchangeUI::Refresh() {
    tranContainer->show<ExchangeItemUI>(int(lstExcItemVO.rows().size()),
                                        [this](ExchangeItemUI& row, int index) { row.bindData(lstExcItemVO.rows().at(std::size_t(index))); });
}

void ExchangeUI::describe(Description<ExchangeUI>& d) { CHILDREN(d, mScroller, tranContainer); }
