#pragma once
#include "engine/scene/Component.h"
#include "game/core/PayConfigItem.h"
class CentredRow;
class Label;
class Sprite;
struct ItemCountChangeEvent;

// A button of the pet and egg screens that reads price and action in one line, "500 升 级" (screens/pets/parts/pay_button).
// It is red while the player has less.
class PayButton : public Component {
public:
    // Coins, else diamonds, else the word alone for a price in money, else fragments or "免 费".
    void show(const PayConfigItem& price, const std::string& word);
    void showWord(const std::string& word);            // without a price
    void showFragmentRow(const PayConfigItem& price);  // below the button: the fragments that the price names as well
    void showMoneyNote(float yuan);                    // beside the button; 0 hides it
    static bool isMoney(const PayConfigItem& price) { return price.priceInCoin < 1 && price.priceInDiamond < 1 && price.priceInMoney > 0; }
    void created() override;
    static void describe(Description<PayButton>& d);

private:
    void showPrice(int itemId, int count, const std::string& word = "");
    void OnItemCountChange(ItemCountChangeEvent&) { showWhetherShort(); }
    void showWhetherShort();

    Ref<Label> labPay1, labSingle, labPay2, labPayAnnotate;
    Ref<Sprite> spPay1, spPay2;
    Ref<Node> rlPay2;
    Ref<CentredRow> face;
    int priceItem = 0, priceCount = 0;
    int fragmentItem = 0, fragmentCount = 0;  // what it takes instead, as soon as the player has so many
};
