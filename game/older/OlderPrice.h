#pragma once

// What an offer of the older screens costs: coins or diamonds of their own wallet, or money.
struct OlderPrice {
    enum Currency { Coins = 1, Diamonds, Yuan };  // as the tool table numbers them
    Currency currency;
    int amount;

    bool pay() const;  // false, with a tip, if the player has too little or the payment is refused
    const char* picture() const;
};
