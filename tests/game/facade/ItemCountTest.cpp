#include "game/facade/ItemCount.h"
#include "game/core/ItemID.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(PanelFixture, "how many he has, of how many he can have") {
    layout("Purse", "<node name='Purse'> <PanelRoot/> <node name='coins'> <Label/> <ItemCount item='2'/> </node>"
                    "<node name='energy'> <Label/> <ItemCount item='240' most='100'/> </node> </node>");
    panels.ShowPanel("Purse");
    struct Case {
        int item, count;
        const char *label, *text;
    };
    const Case cases[] = {
        {ItemID::Coin, 0, "coins", "0"},          {ItemID::Coin, 1'128'560, "coins", "1,128,560"},
        {ItemID::Physical, 0, "energy", "0/100"}, {ItemID::Physical, 100, "energy", "100/100"},
        {ItemID::Physical, 105, "energy", "105"},  // a gift may exceed what fills up by itself
    };
    for (const Case& c : cases) {
        give(c.item, c.count);
        CHECK(text(c.label) == c.text);
    }
}
