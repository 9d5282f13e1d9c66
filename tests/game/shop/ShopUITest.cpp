#include "game/shop/ShopUI.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

namespace {
std::string row(int id, const char* name, const char* type) {
    return textOf("<id>{}</id><itemID>2</itemID><nums>10</nums><name>{}</name><money>1</money><type>{}</type>", id, name, type);
}
struct Store : ShopFixture {
    Store() {
        settings.set("platform=desktop");  // reads the SIM card from the settings; Android asks a service, which fixtures lack
        for (const char* name : {"shopConfig", "shopConfig-vios"})
            table(name, "ShopItem",
                  {row(1, "金币", "normal"), row(2, "大包", "largeCharge"), row(3, "勇士", "yslb"), row(4, "机甲", "jjlb"), row(5, "超惠", "chlb"),
                   row(6, "勇士礼包", "normal"), row(8, "金币", "normal")});
    }
    std::string offers() {  // the ids of the shown rows
        std::string ids;
        for (int id = 1; id <= 8; ++id)
            if (const Ref<Node> row = ShopUI::instance->node().below(textOf("offer{}", id)); row && row->active())
                ids += std::to_string(id);
        return ids;
    }
};
}  // namespace

TEST_CASE("which rows the shop shows") {
    struct Case {
        std::string setting, offers;
    };
    const Case cases[] = {
        {"sim_carrier=Dalvo", "1234"},
        {"sim_carrier=Feldra", "12345"},
        {"large_diamond_pack=off", "134"},
        {"platform=ios", "123468"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.setting);
        Store store;
        store.settings.set(c.setting);
        ShopUI::Show();
        CHECK(store.offers() == c.offers);
    }
}

TEST_CASE_FIXTURE(Store, "a pack that is sold once leaves the open shop, and stays away") {
    settings.set("sim_carrier=Feldra");
    ShopUI::Show();
    for (const auto& [row, left] : {std::pair{"offer3", "1245"}, {"offer4", "125"}, {"offer5", "12"}}) {
        press(row);
        press("btnBuy");
        CHECK(offers() == left);
    }
    seconds(1);
    back();
    seconds(1);
    ShopUI::Show();
    CHECK(offers() == "12");
}

TEST_CASE_FIXTURE(Store, "the shop stays on its page as far as there is one") {
    std::vector<std::string> rows;
    for (int id = 11; id <= 22; ++id)
        rows.push_back(row(id, "金币", "normal"));
    rows.push_back(row(4, "机甲", "jjlb"));
    const auto seen = [](int page) { return ShopUI::instance->node().below(textOf("page{}", page))->localPosition().x == 0; };
    table("shopConfig", "ShopItem", rows);
    ShopUI::Show();
    press("btn_Right");
    press("btn_Right");
    table("shopConfig", "ShopItem", rows);
    CHECK(seen(3));
    press("offer4");
    press("btnBuy");
    CHECK(ShopUI::instance->node().below("page3") == nullptr);
    CHECK((seen(2) && !seen(1)));
}
