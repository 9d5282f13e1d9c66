#pragma once
#include <string>
#include <vector>

// The odds of a random draw, as players read them: "金币32%，道具32%，符石31%，钻石5%", with the likeliest first. They are
// counted over all hundred rolls that the draw can make, so they are always those of the draw itself:
//
//     Odds odds;
//     for (int roll = 0; roll < Odds::ROLLS; ++roll)
//         odds.count(prizeOf(roll).itemId);
class Odds {
public:
    static constexpr int ROLLS = 100;

    void count(int itemId);  // one more roll brings this item; a negative one is the fragment that the player collects
    void count(const std::string& prize);
    std::string text() const;

private:
    struct Share {
        std::string prize;
        int rolls = 0;
    };
    std::vector<Share> shares;
};
