#pragma once
#include "game/shop/PriceTag.h"

// What stands on a button that sells something: currency, price and word, centred as one group (screens/kit/price_face).
class PriceFace : public PriceTag {
public:
    void show(Row<PayConfigItem> price, std::string_view word);  // null: the word alone
    void show(int itemId, int count, std::string_view word = "");
    static void describe(Description<PriceFace>& d);

private:
    void setWord(std::string_view word);
    Ref<Label> labWord;
};
