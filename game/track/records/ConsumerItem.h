#pragma once
#include <string>

// A consumable with a saved amount.
struct ConsumerItem {
    std::string id, name, description;
    int price = 0, quantity = 1;

    int Amount() const { return GetAmountById(id); }
    void SetAmount(int amount) const;
    static int GetAmountById(const std::string& id);
    static void AddAmountById(const std::string& id, int amount);
};
