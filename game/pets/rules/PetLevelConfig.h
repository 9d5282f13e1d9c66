#pragma once
template <class T> class Description;

// What a level asks of a pet, from the table "petLevelConfig".
struct PetLevelConfig {
    int id = 0;
    int upgradeTimes = 5;        // steps to the next level
    int upgradePayConfigId = 1;  // price of one step
    static const char* mend(PetLevelConfig& row);
    static void describe(Description<PetLevelConfig>& d);
};
