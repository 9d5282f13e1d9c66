/*
 * Follows the references in the packaged tables of heroes, weapons, skills and enchantments to the
 * items, sprites, models and prices they name. The first two cases walk through all heroes and all
 * weapons and also check rules between rows, such as growing levels and matching owners. The last
 * one shapes the text of every table with the game's typeface, looking for characters it can't
 * draw. Before the helpers are called, row gets the name of the record, so that failures can be
 * placed.
 */
#include "engine/widgets/Font.h"
#include "game/core/ItemManager.h"
#include "game/weapons/rules/WeaponEnchanting.h"
#include "tests/game/ContentFixture.h"

TEST_CASE_FIXTURE(Content, "what the tables of heroes refer to is there") {
    CHECK(RoleConfig::RoleCount() == 6);
    for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
        const HeroId hero = idOf(HeroIndex(i));
        const RoleShownConfig& shown = RoleConfig::getRoleShownConfig(hero);
        row = textOf("hero {}", hero.value);
        item(hero.value);
        item(shown.petId);
        for (const std::string& name : {shown.logoName, shown.logoNameAtDisable, shown.largeLogoName, shown.middleLogoName, shown.m_Flag})
            sprite(name);
        for (const int id : {shown.oneKeyPayConfigId, shown.wakeUpPayConfigId, shown.wingUpPayConfigId})
            price(id);
        model(textOf("heroes/hero{}", hero.value));
        // Positions count from 0, so 2 asks for the third weapon.
        CHECK_MESSAGE(int(bool(WeaponConfig::getWeaponVO(RoleConfig::getRoleWeaponIdByIndex(hero, 2)))) == 1, row << ": fewer than three weapons");
        // Skills come in pairs in the order of heroes: the hero at index 3 has 6 and 7. The way
        // from skill to weapon to owner has to lead back to him.
        for (const int skill : {2 * i, 2 * i + 1})
            CHECK_MESSAGE(WeaponConfig::FindWeaponOwner(WeaponId(WeaponConfig::getWeaponVOBySkillID(skill)->weaponId)) == hero,
                          row << ": skill " << skill << " is another's");

        const std::vector<RoleLevelProperty>& levels = RoleConfig::getRoleLevelsInfo(hero);
        // Levels 0 to 10, where 0 is the row of a hero who isn't owned yet.
        CHECK_MESSAGE(levels.size() == 11, row);
        for (std::size_t level = 1; level < levels.size(); ++level) {
            const RoleLevelProperty &now = levels[level], &before = levels[level - 1];
            if (hero.value != ItemID::Role1 || level > 1)  // the first hero is everybody's
                price(now.payConfigId);
            const auto bars = [](const RoleLevelProperty& at) { return at.attackLevel + at.defenseLevel + at.lifeLevel + at.skillLevel; };
            // The sum of the four bars has to grow, so at least one of them rises with each level.
            // The step from 0 to 1 is exempt.
            CHECK_MESSAGE((level == 1 || bars(now) > bars(before)), row << ": nothing to see of level " << level);
            // Holds in both directions: level 5 must not have a rate yet, and level 6 must.
            CHECK_MESSAGE((now.skillRate > 0) == (level > 5), row << ": wings at level " << level);
        }
    }
}

TEST_CASE_FIXTURE(Content, "what the tables of weapons, skills and enchantments refer to is there") {
    CHECK(WeaponConfig::WeaponCount() == 18);
    // The ids run from 1100 to 1117 without a gap, so a missing weapon is noticed here.
    for (int id = 1100; id < 1100 + WeaponConfig::WeaponCount(); ++id) {
        row = textOf("weapon {}", id);
        const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(WeaponId(id));
        item(id);
        model(weapon->prefabName);
        sprite(weapon->spriteName);
        sprite(weapon->levelSpriteName);
        price(weapon->callPayConfigId);
        price(weapon->oneKeyUpgradeConfigId);
        for (int level = 1; level <= weapon->maxLevel; ++level)
            price(WeaponConfig::getWeaponLevelInfo(WeaponId(id), level)->payConfigId);
        const Row<SkillProperty> skill = SkillConfig::getInstance().getSkill(weapon->skillId);
        sprite(skill->spriteName);
        model(skill->prefabName);
        const Row<WeaponEnchantConfig> enchant = WeaponEnchantManager::instance->getConfig(WeaponId(id));
        item(enchant->costFragmentId);
        price(enchant->PayId);
        // Counts the place in the comma-separated list, since the goal depends on the stage. The
        // first description has to name maxOf(0), the second maxOf(1), so a changed rule needs a
        // changed text.
        int stage = 0;
        for (const std::string_view enchantment : Parts(enchant->WeaponEnchantIds, ',')) {
            item(intOf(enchantment));
            const std::string& promise = ItemManager::instance->GetItem(intOf(enchantment)).description;  // the page's only word about the goal
            CHECK_MESSAGE(promise.find(textOf("满{}点", WeaponEnchanting::maxOf(stage++))) != promise.npos, row << ": " << promise);
        }
    }
    CHECK(log.lines.empty());  // nothing of the packaged tables had to be mended
}

TEST_CASE_FIXTURE(Content, "the typeface has every character that tables write") {
    // The art is apart from the tables, and without the font file no check below would mean
    // anything.
    REQUIRE(art.exists("art/fonts/smiley.ttf"));
    Font font(art.path("art/fonts/smiley.ttf"));
    for (const std::string& table : files.list("content/tables")) {
        const std::string text = files.text("content/tables/" + table);
        // A set, so that a character used a hundred times in a table is reported once.
        std::set<std::string> missing;
        // Glyph 0 is the font's sign for a character it lacks. Line breaks have no glyph either
        // and don't count. The position is in bytes, and three bytes are one Chinese character in
        // UTF-8.
        for (const Font::Glyph& glyph : font.shape(text))
            if (glyph.id == 0 && text[std::size_t(glyph.at)] != '\n')
                missing.insert(text.substr(std::size_t(glyph.at), 3));
        for (const std::string& letter : missing)
            FAIL_CHECK(table << " has a character without a letter: " << letter);
    }
}
