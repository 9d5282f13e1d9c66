/*
 * Checks what eggs bring: fixed packs that take turns, packs chosen by the number of weapons, and
 * prizes drawn by chance. Each test writes its own table of packs or odds and opens eggs through
 * the shared manager. Where a rotation stands is saved as a plain count of openings, and the pack
 * follows from that count and the number of packs.
 */
#include "game/core/PlayerUtils.h"
#include "tests/game/pets/PetFixture.h"

namespace {
struct Nest : PetFixture {
    PetRewardManager& eggs = PetRewardManager::SharedPetRewardManager();
    // requireItemId selects the packs, while fragmentId is the item that stands in for -1 in their
    // content.
    OpenEggParam forPet(int pet) { return {.from = OpenEggFrom::Exchange_Pet, .requireItemId = pet, .fragmentId = 1050}; }
    void packs(const char* table, std::initializer_list<std::pair<int, const char*>> rows) {
        std::string text;
        for (const auto& [item, content] : rows)
            text += textOf("<EggRewardPack><itemId>{}</itemId><content>{}</content></EggRewardPack>", item, content);
        tableText(table, "<ArrayOfEggRewardPack>" + text + "</ArrayOfEggRewardPack>");
    }
    // Writes each stack as item, "x" and count, with "!" if it has a level, so "-1_5_1" with
    // fragment 1050 reads "1050x5!".
    std::string first(const OpenEggParam& request, bool ticket = false) {  // of packs that hold one thing
        std::string text;
        for (const ItemStack& item : eggs.openPack(request, ticket))
            text += textOf("{}x{}{} ", item.itemId, item.count, item.level ? "!" : "");
        return text;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Nest, "each pet's packs take turns on their own, also after a restart") {
    packs("petEggRewardPackConfig", {{31, "2_1"}, {32, "2_7"}, {31, "2_2"}, {31, "2_3"}, {32, "-1_5_1"}});
    std::string drawn;
    for (const int pet : {31, 32, 31, 31, 31})
        drawn += first(forPet(pet));
    // Pet 31 has three packs and starts over at its fourth opening; the opening for pet 32 in
    // between doesn't move it.
    CHECK(drawn == "2x1 2x7 2x2 2x3 2x1 ");
    CHECK(first(forPet(32)) == "1050x5! ");  // the fragment that was asked for
    // The count isn't wrapped: it says 4, and the remainder by three would choose the second pack
    // next. An unreadable count starts again at the first.
    CHECK(PlayerUtils::GetInt("c_egg_reward_pack_id_31") == 4);
    PlayerUtils::Save("c_egg_reward_pack_id_31", "no number");
    CHECK(first(forPet(31)) == "2x1 ");
    CHECK(!eggs.hasPack(forPet(33)));
    CHECK(first(forPet(33)) == "");
    // A request without packs must leave no rotation behind.
    CHECK(!PlayerUtils::HasKey("c_egg_reward_pack_id_33"));
}

TEST_CASE_FIXTURE(Nest, "the pack for a weapon goes by the weapons that the hero has") {
    packs("weaponEggRewardPackConfig", {{100, "2_10"}, {100, "2_11"}, {101, "2_99"}, {100, "2_12"}});
    const auto with = [&](int weapons, bool ticket) {
        return first({.from = OpenEggFrom::Weapon_Page, .requireItemId = 100, .fragmentId = weapons}, ticket);
    };
    // The hero's first pack belongs to the ticket, whatever his weapons. Without one, no weapon
    // leads to the second pack and one weapon to the third.
    CHECK(with(0, false) + with(1, false) + with(1, true) == "2x11 2x12 2x10 ");
    CHECK(with(9, false) == "");
    CHECK(!eggs.hasPack({.from = OpenEggFrom::Weapon_Page, .requireItemId = 101, .fragmentId = 0}));  // he has the pack of a ticket only
}

TEST_CASE_FIXTURE(Nest, "the egg for evolving shows ten things at least, and the pack stays as it was") {
    packs("evolveEggRewardPackConfig", {{0, "2_1,2_2,2_3,2_4"}, {0, "2_1,2_1,2_1,2_1,2_1,2_1,2_1,2_1,2_1,2_1,2_1,2_1"}});
    const OpenEggParam request{.from = OpenEggFrom::Evolue_Pet, .fragmentId = 1050};
    // The first pack holds 1 + 2 + 3 + 4 = 10 coins in four stacks and is filled up with six
    // single fragments. The second has twelve stacks and gets none. The third opening returns to
    // the first pack, which would have grown if the filling were kept in it.
    for (const std::size_t size : {10, 12, 10}) {
        const std::vector<ItemStack> items = eggs.openPack(request);
        CHECK(items.size() == size);
        int coins = 0, fragments = 0;
        for (const ItemStack& item : items)
            (item.itemId == 1050 ? fragments : coins) += item.count;
        CHECK(coins == (size == 10 ? 10 : 12));
        CHECK(fragments == (size == 10 ? 6 : 0));
    }
}

TEST_CASE_FIXTURE(Nest, "the normal egg: by chance, as the table says") {
    tableText("openEggConfig",
              "<ArrayOfOpenEggConfig><OpenEggConfig><petEggItems>1_1_10,1_2_0,-1_3_50</petEggItems><roleEggItems>777_1_50,nonsense</roleEggItems>"
              "<roleEggPrice>8</roleEggPrice><petEggPrice>5,6</petEggPrice></OpenEggConfig></ArrayOfOpenEggConfig>");
    int drawn[4] = {};
    for (int i = 0; i < 2000; ++i)
        ++drawn[eggs.GetEggReward(OpenEggFrom::Exchange_Pet).count];
    // The rates add up to 60, so the missing 40 go to the first prize, which then has 50 like the
    // third. The second keeps its 0 and never comes.
    CHECK(drawn[2] == 0);
    CHECK(drawn[3] > 900);
    CHECK(drawn[3] < 1100);  // what is missing to a hundred is the first one's
    CHECK(eggs.oddsText(OpenEggFrom::Exchange_Pet) == "钻石50%，精灵碎片50%");
    CHECK(eggs.getOpenEggInfo(OpenEggFrom::Exchange_Pet).configSuperId == 6);
    CHECK(eggs.GetMostRecentRewardItem().count > 0);

    const OpenEggInfo& role = eggs.getOpenEggInfo(OpenEggFrom::Role_Fragment);  // what can't be read is as usual
    // The price "8" lacks its second half, so the usual prices apply and not the 8.
    CHECK(role.configNormalId == 4010);
    CHECK(eggs.GetEggReward(OpenEggFrom::Role_Fragment).itemId == ItemID::Coin);
    CHECK(told("openEggConfig: \"nonsense\"") == 1);
}

TEST_CASE_FIXTURE(Nest, "reading a rotation moves it on, and new prices keep packs and rotations") {
    packs("roleEggRewardPackConfig", {{0, "2_1"}, {0, "2_2"}, {0, "2_3"}});
    PetRewardManager::setCurrentRoleEggRewardPackIndex(6);
    // This reading returns 6 and leaves 7. With three packs that means the second, so the last
    // check expects "2x2 "; had reading not moved it, the first would come.
    CHECK(PetRewardManager::CurrentRoleEggRewardPackIndex() == 6);
    tableText("openEggConfig", "<OpenEggConfig><roleEggPrice>5,6</roleEggPrice></OpenEggConfig>");
    CHECK(eggs.getOpenEggInfo(OpenEggFrom::Role_Fragment).configSuperId == 6);
    CHECK(first({.from = OpenEggFrom::Role_Upgrade_Fragment}) == "2x2 ");
}
