#pragma once
#include <string>
#include <vector>
class Json;

// Rewards as the publisher's server writes them, one entry each:
//
//     1_2_500    500 of item 2               3_-1_0    all levels of the map
//     2_31_1     item 31 rises by one level  3_0_5     five levels more
//                                            3_1_20    levels up to the 20th
struct ServerReward {
    enum Kind { Answer, Offer };  // an offer also lists entries of count 0, and raises only heroes and weapons to their first level

    // Grants one after the other and adds a line for each to `summary`. Returns false at an entry with too few
    // parts; those before it stay granted. More than Budget::REWARDS entries are refused whole.
    static bool grant(const std::vector<std::string>& entries, Kind kind, std::string& summary);
    static std::vector<std::string> entriesOf(const Json& data);  // of a list, or of one text with commas
};
