/*
 * Replaces one field at a time in six tables of heroes, weapons, skills and enchantments, and
 * after each replacement runs the same questions and purchases. They stand in one lambda, which
 * first runs on the packaged tables to show that it passes there. The saved game is carried on
 * from round to round, so damage done by one value would still be seen later.
 */
#include "engine/base/Fault.h"
#include "game/core/ItemID.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
#include "tests/game/heroes/HeroFixture.h"
#include <regex>
#include <set>

// A newer table may hold anything. Here each field of each table gets absurd values in all rows, and then
// everything is asked and a weapon is raised: nothing may fail, hang, or spoil the saved game.
TEST_CASE_FIXTURE(HeroFixture, "whatever stands in a field, questions end and levels stay sane") {
    static constexpr const char* TABLES[] = {"role_shown_config_",     "role_level_config_", "weapon_property_",
                                             "weapon_level_property_", "Skill_Config",       "WeaponEnchantConfigList"};
    static constexpr const char* VALUES[] = {"2147483647", "-2147483648", "0", ""};
    const auto askAll = [&] {
        // One index before the first hero and one past the last are asked too. The count is read
        // anew each time because a changed table can change it.
        for (int i = -1; i <= RoleConfig::RoleCount(); ++i) {
            const HeroId hero = idOf(HeroIndex(i));
            RoleConfig::getRoleWeaponStatus(hero);
            const int weapons = RoleConfig::getRoleWeaponIndex(hero);
            CHECK(weapons <= WeaponConfig::WeaponCount());
            if (const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(hero))
                CHECK((level->lifeLevel > 0 && level->lifeLevel <= 20));
            WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
            // Unlocking comes first, so that the plain step, the one key and the evolution can
            // meet a weapon that is owned.
            for (const WeaponDeal deal : {WeaponDeal{.unlock = true}, {}, {.oneKey = true}, {.evolution = true}})
                WeaponUpgradeController::dealPay(0, true, deal, weapon);
            WeaponUpgradeController::CheckStep(weapon);
            WeaponConfig::checkWeapon(weapon);
            WeaponConfig::CalcBuffer(weapon);
            // Even a table that says 2147483647 must come out as 100 plays at most.
            CHECK(SkillConfig::getInstance().getSkillTiming(2 * i).playTimes <= 100);
            if (const Row<WeaponEnchantConfig> enchant = WeaponEnchantManager::instance->getConfig(weapon))
                WeaponEnchantInfo(*enchant).isMaxLevel();
        }
        // The ids are fixed and not taken from WeaponCount(), so a spoilt table can't shrink the
        // range that is checked.
        for (int weapon = 1100; weapon < 1118; ++weapon)
            CHECK((level(weapon) >= 0 && level(weapon) <= 10));
    };
    askAll();
    for (const char* const table : TABLES) {
        const std::string packaged = files.text(textOf("content/tables/{}.xml", table));
        // Matches only elements that directly hold text, so the names of enclosing rows and lists
        // stay out.
        const std::regex filled("<(\\w+)>[^<]+</");
        std::set<std::string> fields;
        for (std::sregex_iterator at(packaged.begin(), packaged.end(), filled), end; at != end; ++at)
            fields.insert((*at)[1]);
        // Without any names the loops below would pass and test nothing.
        CHECK(fields.size() > 3);
        for (const std::string& field : fields)
            for (const char* const value : VALUES) {
                CAPTURE(std::string(table));
                CAPTURE(field);
                CAPTURE(std::string(value));
                // Starts from the packaged text each time, so only one field is wrong at once.
                // Empty elements are filled as well, since this pattern also matches no text.
                tableText(table, std::regex_replace(packaged, std::regex(textOf("<{}>[^<]*</", field)), textOf("<{}>{}</", field, value)));
                // askAll() spends coins, and a poor player would no longer reach the steps behind
                // a payment.
                give(ItemID::Coin, 1'000'000);
                askAll();
            }
        tableText(table, packaged);
    }
}
