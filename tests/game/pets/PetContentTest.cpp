/*
 * Reads the packaged tables and checks that what they refer to exists: items, sprites, prices,
 * models, skills and packs of eggs. Each test sets the row that is being looked at, so that a
 * failure names it. The last test draws from the normal eggs under fixed seeds and compares the
 * counts with the rates of the table.
 */
#include "game/pets/rules/PetRules.h"
#include "tests/game/ContentFixture.h"
#include <cmath>
#include <map>

namespace {
struct Pets : Content {
    PetRules pets;
    // Asks hasPack first, because a missing pack opens as an empty list and the loop would then
    // check nothing.
    void opens(const OpenEggParam& request) {
        CHECK_MESSAGE(PetRewardManager::SharedPetRewardManager().hasPack(request), row << ": no pack");
        for (const ItemStack& stack : PetRewardManager::SharedPetRewardManager().openPack(request)) {
            item(stack.itemId);
            CHECK_MESSAGE(stack.itemId != ItemID::GameLevel, row << ": opens levels");
        }
    }
};
}  // namespace

TEST_CASE_FIXTURE(Pets, "what the tables of pets refer to is there") {
    CHECK(PetManager::GetPetTotalCount() == 8);
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i) {
        const PetId id = idOf(PetIndex(i));
        const Pet& pet = *PetManager::getPet(id);
        row = textOf("pet {}", id.value);
        item(id.value);
        item(pet.mExclusiveHeroId);
        sprite(pet.m_Flag);
        price(pet.unlockPayConfigId);
        const PayConfigItem& call = *PayManager::getConfig(pet.unlockPayConfigId);
        CHECK_MESSAGE(call.priceInFragment > 0, row << ": no fragments call it");
        CHECK_MESSAGE(call.priceInDiamond > 0, row << ": for fragments only it would be given away");
        item(call.buyInFragmentId);
        // Models are numbered from 1 by the pet's place, not by its id.
        model(textOf("pets/pet{}", i + 1));
        REQUIRE(pet.evolveDatas.size() == 3);  // stages of the model
        for (const EvolveInfo& stage : pet.evolveDatas) {
            sprite(stage.spriteName);
            if (stage.evolveLevel > 1) {
                price(stage.payConfigItemId);
                price(stage.quickEvolvePayConfigId);
            }
        }
        // Evolving at the last stage's level leads one level further. With levels up to 10 and a
        // last stage at 10 the pet reaches 11, so it needs a skill there, but a price for
        // upgrading only up to 10.
        const int last = max(pet.MaxLevel(), pet.evolveDatas.back().level + 1);
        for (int level = 1; level <= last; ++level) {
            CHECK_MESSAGE(bool(PetManager::getSkillLevelConfig(id, level, false)), row << ": no skill at level " << level);
            if (level <= pet.MaxLevel())
                price(PetManager::getLevelConfig(id, level)->upgradePayConfigId);
        }
        item(PetManager::getPetSkill(id)->itemId);
        // The pets' skills follow two for each hero. With four heroes, the first pet would have
        // skill 8 and the second 9.
        CHECK_MESSAGE(pet.m_SkillId == 2 * RoleConfig::RoleCount() + i, row << ": a run counts the heroes' skills first");
        opens({.from = OpenEggFrom::Exchange_Pet, .requireItemId = id.value, .fragmentId = call.buyInFragmentId});
    }
}

TEST_CASE_FIXTURE(Pets, "what the tables of eggs refer to is there") {
    // Walks the numbers of the enum, so it relies on ChannelActivity_Page being the last one and
    // on no gaps before it.
    for (int from = 0; from <= int(OpenEggFrom::ChannelActivity_Page); ++from) {
        row = textOf("egg for {}", from);
        const OpenEggInfo& egg = PetRewardManager::SharedPetRewardManager().getOpenEggInfo(OpenEggFrom(from));
        price(egg.configNormalId);
        price(egg.configSuperId);
        int chances = 0;
        for (const int chance : egg.EggRate)
            chances += chance;
        CHECK_MESSAGE(chances == 100, row);
        // Opening a pack moves its rotation on, so four turns look at successive packs and not at
        // the same one four times.
        if (kindOf(OpenEggFrom(from)) == EggKind::Evolve || kindOf(OpenEggFrom(from)) == EggKind::Role)
            for (int turn = 0; turn < 4; ++turn)
                opens({.from = OpenEggFrom(from), .fragmentId = 1050});
    }
    // The screen shows the hero's best weapon as won, and sets it to level 1: so the next one must be in the pack.
    for (int i = 0; i < RoleConfig::RoleCount(); ++i)
        for (int weapons = 0; weapons < 3; ++weapons) {
            const HeroId hero = idOf(HeroIndex(i));
            row = textOf("hero {} with {} weapons", hero.value, weapons);
            // For weapons, fragmentId carries how many the hero has, not a fragment.
            const OpenEggParam request{.from = OpenEggFrom::Weapon_Page, .requireItemId = hero.value, .fragmentId = weapons};
            opens(request);
            int won = 0;
            for (const ItemStack& stack : PetRewardManager::SharedPetRewardManager().openPack(request))
                won += stack.itemId == RoleConfig::getRoleWeaponIdByIndex(hero, weapons).value;
            // Places count from 0, so a hero with one weapon must find the weapon of place 1, and
            // find it exactly once.
            CHECK_MESSAGE(won == 1, row << ": the next one isn't in the pack");
        }
    // This stands last, after the tables have been used, so that complaints made while reading
    // them are in the log too.
    CHECK(log.lines.empty());  // nothing of the packaged tables had to be mended
}

// Two pets race past the hero on some roads. One of them was missing where the game is installed without his model.
TEST_CASE_FIXTURE(Pets, "no road shows a pet that may still have to be downloaded") {
    constexpr int ALWAYS_THERE = 2;
    for (const std::string& obstacle : files.list("content/world/obstacles")) {
        const std::string text = files.text("content/world/obstacles/" + obstacle);
        // The closing quote belongs to the text searched for, so that a longer number beginning
        // with the same digit doesn't match.
        for (int pet = ALWAYS_THERE + 1; pet <= PetManager::GetPetTotalCount(); ++pet)
            CHECK_MESSAGE(text.find(textOf("\"pets/pet{}\"", pet)) == std::string::npos, obstacle << " shows pet " << pet);
    }
}

TEST_CASE_FIXTURE(Pets, "the packaged normal eggs follow their weights over many seeds") {
    constexpr int SEEDS = 200, DRAWS_A_SEED = 50, DRAWS = SEEDS * DRAWS_A_SEED;
    PetRewardManager& eggs = PetRewardManager::SharedPetRewardManager();
    for (const OpenEggFrom from : {OpenEggFrom::Exchange_Pet, OpenEggFrom::Evolue_Pet, OpenEggFrom::Role_Fragment, OpenEggFrom::Weapon_Page}) {
        // Prizes are told apart by item and count only, so two entries of one egg that agree in
        // both would be added up and miss their shares.
        std::map<std::pair<int, int>, int> drawn;  // by item and count
        for (int seed = 1; seed <= SEEDS; ++seed) {
            // Fixed seeds make the result the same on each run, so this can't fail by chance now
            // and then.
            random.setSeed(std::uint64_t(seed));
            for (int i = 0; i < DRAWS_A_SEED; ++i) {
                const ItemStack prize = eggs.GetEggReward(from);
                ++drawn[{prize.itemId, prize.count}];
            }
        }
        const OpenEggInfo& egg = eggs.getOpenEggInfo(from);
        for (std::size_t i = 0; i < egg.EggItems.size(); ++i) {
            // At a rate of 25 the 10000 draws should bring 2500, with a deviation of about 43, so
            // up to 173 more or fewer pass. The rate must lie between 0 and 100, since at either
            // end the deviation is 0 and the comparison is strict.
            const double share = egg.EggRate.at(i) / 100.0, deviation = std::sqrt(DRAWS * share * (1 - share));
            const int times = drawn[{egg.EggItems[i].itemId, egg.EggItems[i].count}];
            CHECK_MESSAGE(std::abs(times - DRAWS * share) < 4 * deviation, "egg ", int(from), ", prize ", i, ": ", times, " times");
        }
    }
}
