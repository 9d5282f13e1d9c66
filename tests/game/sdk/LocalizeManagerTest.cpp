/*
 * Checks how the game's wording follows the channel id in GameDataManager, in LocalizeManager's
 * table and on labels of a panel. The id is set before a text is asked for or a panel shown,
 * because the choice is made from it.
 */
#include "game/sdk/channels/LocalizeManager.h"
#include "engine/data/Files.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "tests/game/PanelFixture.h"
#include <algorithm>
#include <doctest/doctest.h>

static std::string row(const char* channel, const std::vector<std::pair<const char*, const char*>>& items) {
    std::string text = textOf("<channel>{}</channel><items>", channel);
    for (const auto& [key, value] : items)
        text += textOf("<LocalizeItem><key>{}</key><value>{}</value></LocalizeItem>", key, value);
    return text + "</items>";
}

TEST_CASE_FIXTURE(GameFixture, "a text is the edition's own, else the default channel's, else the caller's") {
    LocalizeManager texts;
    GameDataManager::setVal(G_DataType::Channel_ID, "7");
    // Channel 7 has two rows and the first one counts. Its empty "b" is treated as missing and
    // falls back to the default channel, while "c" belongs to another channel and isn't found.
    table("localize", "Localize",
          {row("9999999", {{"a", "usual a"}, {"b", "usual b"}}), row("7", {{"a", "own"}, {"b", ""}}), row("7", {{"a", "later"}}),
           row("8", {{"c", "other"}})});
    CHECK(LocalizeManager::GetString("a", "given") == "own");
    CHECK(LocalizeManager::GetString("b", "given") == "usual b");
    CHECK(LocalizeManager::GetString("c", "given") == "given");
    LocalizeManager::CreateResCls("files");
    // The rows hold six items but only three different keys, and each key is written once.
    CHECK(std::ranges::count(Files::current().text("files/Res"), '=') == 3);
}

TEST_CASE_FIXTURE(PanelFixture, "a label takes the wording of its channel each time it is shown") {
    layout("Offer", R"(<node name='Offer'> <node name='words'> <Label/>
                         <UIChanelButtonText> <mChannelText chanelIds='7 8' specialText='领取' normalText='购买'/> </UIChanelButtonText> </node> </node>)");
    // Channel 8 is in the label's list and 9 isn't. The same panel is shown twice, so a wording
    // chosen only once would be wrong the second time.
    for (const auto& [channel, words] : {std::pair("8", "领取"), {"9", "购买"}}) {
        GameDataManager::setVal(G_DataType::Channel_ID, channel);
        panels.ShowPanel("Offer");
        CHECK(text("words") == words);
        panels.HidePanel("Offer");
    }
}
