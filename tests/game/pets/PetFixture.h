/*
 * Gives tests of pets small tables that they know by heart, written as XML in place of the
 * packaged ones, and a store of models with chosen downloads. Tests can replace a table again
 * later, using petRow for the rows of pets.
 */
#pragma once
#include "game/pets/rules/PetModelManager.h"
#include "game/pets/rules/PetRules.h"
#include "tests/game/heroes/HeroFixture.h"

// Pets 31 and 32 with tables of the test's own: ten levels of five steps, evolving at 5 and 10. Pet 33 has
// five more levels, pet 34 no fragments to be called with.
struct PetFixture : HeroFixture {
    PetRules pets;
    PetFixture() {
        std::string levels, list;
        for (int level = 1; level <= 15; ++level)
            levels +=
                textOf("<PetLevelConfig><id>{}</id><upgradeTimes>5</upgradeTimes><upgradePayConfigId>1</upgradePayConfigId></PetLevelConfig>", level);
        // A stage reads level, price, quick price and sprite: "5_2_3_pet1iconup" waits at level 5
        // and costs price 2, or 3 when done at once.
        for (int pet = 31; pet <= 34; ++pet)
            list += petRow(pet, pet == 33 ? "1,2,3,4,5,6,7,8,9,10,11,12,13,14,15" : "1,2,3,4,5,6,7,8,9,10",
                           "0_0_0_pet1icon,5_2_3_pet1iconup,10_2_3_pet1icontop");
        tableText("petLevelConfig", "<ArrayOfPetLevelConfig>" + levels + "</ArrayOfPetLevelConfig>");
        tableText("petList", "<ArrayOfPet>" + list + "</ArrayOfPet>");
        tableText("petSkillList",
                  "<ArrayOfPetSkill><PetSkill><m_Id>7</m_Id><itemId>1171</itemId><levelStrs>1,2</levelStrs></PetSkill></ArrayOfPetSkill>");
        // The two rows differ in cdTime, so a test can tell by 30 or 20 which skill level it got.
        tableText("petSkillLevelList", "<ArrayOfPetSkillLevelConfig><PetSkillLevelConfig><id>1</id><cdTime>30</cdTime></PetSkillLevelConfig>"
                                       "<PetSkillLevelConfig><id>2</id><cdTime>20</cdTime></PetSkillLevelConfig></ArrayOfPetSkillLevelConfig>");
    }
    // Attack is 10 and 2.5 more for each level, so a pet of level 4 has 20.
    static std::string petRow(int pet, const std::string& levels, const std::string& stages) {
        return textOf("<Pet><m_PetId>{}</m_PetId><m_SkillId>7</m_SkillId><unlockPayConfigId>1</unlockPayConfigId><levelStr>{}</"
                      "levelStr><evolveLevelStr>{}</evolveLevelStr>"
                      "<attackInit>10</attackInit><attackLevelUp>2.5</attackLevelUp></Pet>",
                      pet, levels, stages);
    }
    // The store of models, on a device that has downloaded these pets and no others.
    PetModelManager& addModelStore(std::initializer_list<int> downloaded) {
        // The files count from 1 while ids start at 31, so pet 32 is Pet_UI_2_v1.glb.
        for (const int id : downloaded)
            files.write(textOf("files/art/models/pets/Pet_UI_{}_v1.glb", id - 30), "glTF");
        Node& node = *new Node("pet_models");
        node.setParent(Stage::current().root());
        node.add<PetModelManager>()->Initialize();
        return *PetModelManager::instance;
    }
    // The id must have a row in the current table, as the result is used without a check.
    static const Pet& pet(int id) { return *PetManager::getPet(PetId(id)); }
};
