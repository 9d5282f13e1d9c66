/*
 * The references between the game's tables are checked in three steps: the packaged tables against
 * each other, altered copies against the packaged tables, and downloads that replace a table while
 * the game runs. misfit returns a description of the first thing wrong, or an empty text if the
 * table fits. The altered copies are only handed to it and are not installed, whereas downloads
 * pass through the files and a reload.
 */
#include "game/core/TableReferences.h"
#include "game/core/FileUtil.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigManager.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

static std::string packaged(std::string_view table) { return Files::current().text(FileUtil::packaged(table)); }
// Only the first place where `from` occurs is replaced. It must occur, or else replace throws for
// a position outside the text.
static std::string changed(std::string_view table, std::string_view from, std::string_view to) {
    std::string text = packaged(table);
    return text.replace(text.find(from), from.size(), to);
}

TEST_CASE_FIXTURE(GameFixture, "the packaged tables fit each other") {
    const TableReferences references;
    // Without any known references every table would fit, and the loop below would prove nothing.
    CHECK(references.referrersOf("items").size() > 10);
    for (const std::string& file : files.list("content/tables")) {
        const std::string table = file.substr(0, file.rfind('.'));
        CAPTURE(table);
        CHECK(references.misfit(table, packaged(table)) == "");
    }
}

TEST_CASE_FIXTURE(GameFixture, "a copy that names a missing row, or has dropped one, doesn't fit") {
    // An empty `misfit` means that the copy must be accepted. References are also found inside
    // lists, such as the 777 in "4#777" or in ",5_777_". Renumbering the levelId 2 to 1 counts as
    // dropping a row. A petId of -1 names no row and is allowed, while an m_SkillId of 0 is looked
    // up and not found.
    const struct {
        const char *table, *from, *to, *misfit;
    } cases[] = {
        {"littleLevel", "<missionString>1<", "<missionString>777<", "missionString names the row 777, which MissionConfig lacks"},
        {"littleLevel", "<vipRewardIds>4#6", "<vipRewardIds>4#777", "vipRewardIds names the row 777, which DropConfig lacks"},
        {"petList", ",5_3002_", ",5_777_", "evolveLevelStr names the row 777, which pay_config lacks"},
        {"weapon_property_", "<nextLevelWeaponId>1101", "<nextLevelWeaponId>2", "nextLevelWeaponId names the row 2, which weapon_property_ lacks"},
        {"EnemyAttribute", "<levelId>2<", "<levelId>1<", "it lacks the row with levelId 2, id 0"},
        {"petList", "<m_SkillId>12<", "<m_SkillId>0<", "m_SkillId names the row 0, which petSkillList lacks"},
        {"petList", "<m_SkillId>12</m_SkillId>", "", "m_SkillId is missing (line 4)"},
        {"littleLevel", "<missionString>1<", "<missionString>2<", ""},
        {"role_shown_config_", "<petId>31<", "<petId>-1<", ""},
    };
    for (const auto& c : cases) {
        CAPTURE(std::string(c.to));
        CHECK(TableReferences().misfit(c.table, changed(c.table, c.from, c.to)) == c.misfit);
    }
}

TEST_CASE_FIXTURE(GameFixture, "a download may name a row that another download brings, and falls with it") {
    Tables::current().checksDownloads = true;
    const std::string newItem = "<Item><itemId>777</itemId></Item></ArrayOfItem>";
    const std::string prices =
        changed("pay_config", "</ArrayOf", "<PayConfigItem><id>99999</id><buyInFragmentId>777</buyInFragmentId></PayConfigItem></ArrayOf");
    // A download that doesn't fit is deleted during the reload, so whether its file still exists
    // tells whether it was accepted.
    const auto arrive = [&](const char* table, const std::string& text) {
        files.write(FileUtil::downloaded(table), text);
        FileUtil::ReloadConfig(table);
        return files.exists(FileUtil::downloaded(table));
    };
    PayConfigManager::Initialize();
    // Item 777 doesn't exist yet, so the same prices are refused here and accepted after the items
    // have brought it.
    CHECK(!arrive("pay_config", prices));
    CHECK(arrive("items", changed("items", "</ArrayOfItem>", newItem)));
    CHECK(arrive("pay_config", prices));

    // This table consists of the row 777 alone and lacks the packaged items. It is refused, the
    // earlier download of the items goes with it, and the prices that name 777 can't stay either.
    CHECK(!arrive("items", "<ArrayOfItem>" + newItem));
    CHECK(!files.exists(FileUtil::downloaded("pay_config")));
    CHECK(ItemManager::instance->GetItem(ItemID::Shield).name != Item().name);  // the packaged items are back
}
