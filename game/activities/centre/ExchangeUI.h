#pragma once
#include "engine/data/Table.h"
#include "game/activities/rules/ExchangeItem.h"
#include "game/ui/GameScreen.h"
#include "game/ui/NimScroller.h"

class RowList;

// The fragment exchange: one row for each offer of its table.
class ExchangeUI : public GameScreen<ExchangeUI>, public Scrollable, TableListener {
public:
    static constexpr const char* Name = "ExchangeUI";
    static constexpr const char* File_Name = "exchange_config";

    ExchangeUI();
    void Refresh();
    static void crateDeaultConfig();  // for authors: writes the default offers where a downloaded table would lie

    float getContainerSize() override { return mScroller->content().size().y; }
    bool isHorizon() override { return false; }

    void setUp() override;
    void refresh() override { Refresh(); }
    static void describe(Description<ExchangeUI>& d);

private:
    void reloaded(AnyTable&) override { Refresh(); }

    Table<ExchangeItem> lstExcItemVO;
    Ref<NimScroller> mScroller;
    Ref<RowList> tranContainer;
};
