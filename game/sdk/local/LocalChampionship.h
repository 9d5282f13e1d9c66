#pragma once
#include "engine/data/Json.h"

// The championship of the local service: a new one every two days, with the rivals of championship.json and the
// player's best battle among them. His last rank waits for him however long he stays away.
class LocalChampionship {
public:
    explicit LocalChampionship(Json file) : file(std::move(file)) {}

    static void forget();  // all that it has saved of the player
    void upload(const Json& record) const;
    Json standings(const std::string& ownUid, const std::string& ownName) const;

private:
    int rankOf(int score) const;
    void closeOldPeriod() const;

    Json file;
};
