#pragma once
#include "game/core/PayConfigItem.h"
class Label;

// A price as the first words of a button: "500金币", or else "20钻石". Empty if the row has neither.
std::string currencyWords(Row<PayConfigItem> price);
// The same, or else its price in money: "6元". A row without any price is logged.
std::string priceWords(Row<PayConfigItem> price);
// The note on or beside a button that sells for money: "6元购买". It is hidden for 0, and where the edition shows no such notes.
void showMoneyNote(Label& note, float yuan);
void showCurrencyNote(Label& note, Row<PayConfigItem> price);  // the same for a price in coins or diamonds: "500金币"
bool saysBuy();                                                // this edition must say "buy" where the others say "unlock"
