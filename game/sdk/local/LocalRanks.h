#pragma once
#include "engine/data/Json.h"

// The rank list of the local service: other players from its file, new each week, and the player's
// best of the week among them.
class LocalRanks {
public:
    explicit LocalRanks(const Json& players);
    static void upload(int score);
    static void forget();                                                    // the player's best
    Json list(const std::string& ownUid, const std::string& ownName) const;  // as the game's rank list wants it
    std::string rate(int score) const;  // "88%_1520": the share of players that it beats, and what the first has more
private:
    static constexpr int LISTED = 50;
    struct Player {
        std::string name;
        int score;
    };
    int rankOf(int score) const;
    std::vector<Player> players;  // the best first
    int count;                    // of all, listed or not
};
