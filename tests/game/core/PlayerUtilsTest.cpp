/*
 * Values are written through several forms of storage over one Preferences and read back both
 * through the same form and raw, which pins down how keys and texts lie there. The later tests
 * open a folder anew with a fresh Preferences and SavedValues, as a new start of the game would,
 * and check what is still found. In each of them Preferences has to exist before SavedValues and
 * PlayerUtils are used.
 */
#include "game/core/PlayerUtils.h"
#include "game/core/Item.h"
#include "game/core/ItemID.h"
#include "game/core/MD5Code.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

TEST_CASE("scrambled texts come back, whatever their length") {
    for (const std::string text : {"", "a", "ab", "abc", "abcd", "金币 +10%", "a much longer text, with 标点。"}) {
        const std::string scrambled = MD5Code::Encode(text);
        // Three bytes become four characters and a rest is not padded, so the size is 4/3 rounded
        // up: "a" gives 2, "ab" 3, "abc" 4, "abcd" 6, and the empty text stays empty.
        CHECK(scrambled.size() == (text.size() * 4 + 2) / 3);
        // An empty text would be found in any string at position 0, so "x" is looked for in its
        // place.
        CHECK(scrambled.find(text.empty() ? "x" : text) == std::string::npos);
        CHECK(MD5Code::Decode(scrambled) == text);
    }
    CHECK(MD5Code::Decode("oooo") == "\xef\xbf\xbd\xef\xbf\xbd\xef\xbf\xbd");  // what nobody scrambled is a text all the same
}

TEST_CASE_FIXTURE(GameFixture, "values of each form are found only in their own") {
    CHECK(PlayerUtils::GetInt("k", 5) == 5);
    PlayerUtils::Save("k", 7);
    ScrambledPreferences::Save("k", 8);
    // This form scrambles only the value and leaves the key readable, whereas ScrambledPreferences
    // scrambles both. That is why 8 and "nine" can lie side by side under the same "k".
    ScrambledValues::Save("k", "nine");
    preferences.setInt("plain", 10);
    CHECK(PlayerUtils::GetInt("k", 5) == 7);
    CHECK(ScrambledPreferences::GetString("k") == "8");
    CHECK(ScrambledValues::GetInt("k", 5) == 0);  // there, but no number
    CHECK(preferences.getText("k") == MD5Code::Encode("nine"));
    CHECK(preferences.getText(MD5Code::Encode("k")) == MD5Code::Encode("8"));
    CHECK(!PlayerUtils::HasKey("plain"));
    PlayerUtils::Save("f", 0.1f);
    CHECK(PlayerUtils::GetFloat("f") == 0.1f);
    PlayerUtils::Delete("k");
    CHECK(PlayerUtils::GetInt("k", 5) == 5);
}

// Players' saves use this stored form, so it must never change. The one here was made by an earlier version.
TEST_CASE("a save of an earlier version is still read") {
    const TestFolder folder;
    Hearing log;
    {
        Preferences old(folder.path);
        old.setText("imei", "00c0ffee00c0ffee");
        for (const auto& [key, value] : std::vector<std::pair<const char*, const char*>>{
                 {R"(JG=OMG=ULUmXHG=OIFidIG9OK6EfIFaOKFmTIC0`Hc1VIVEU<31S<6IVIFD)", R"(<@)"},
                 {R"(KV5]IC0`Hc1VIVEU<31S<6IVIFD)", R"(iK2?ih:>)"},
                 {R"(JGAUKDieKC8`<6<`IVIUIC0`Hc1VIVEU)", R"(?4<hHcd`)"},
             })
            old.setText(key, value);
    }
    Preferences preferences(folder.path);
    Random random(1);
    SavedValues saved;
    CHECK(PlayerUtils::GetInt("is_user_has_enter_level_mode") == 1);
    CHECK(PlayerUtils::GetString("name") == "小炎");
    Item coin;
    coin.itemId = ItemID::Coin;
    coin.Init();
    CHECK(coin.Count() == 1234);
    CHECK(coin.Level() == 1);
}
TEST_CASE("a save is bound to its installation, and survives the end of the game") {
    const TestFolder folder;
    Hearing log;
    Random random(1);
    std::string key;
    for (const int run : {0, 1}) {
        Preferences preferences(folder.path);
        SavedValues saved;
        CHECK(PlayerUtils::GetInt("runs") == run);
        PlayerUtils::Save("runs", run + 1);
        // The first run has no key to compare with yet. The inner parentheses are needed because
        // doctest can't take apart an expression with || in it.
        CHECK((run == 0 || key == PlayerUtils::GetKey("runs")));
        key = PlayerUtils::GetKey("runs");
    }
    const TestFolder elsewhere;
    Preferences preferences(elsewhere.path);
    SavedValues saved;
    CHECK(PlayerUtils::GetKey("runs") != key);
}
