#pragma once
#include "engine/data/Json.h"

// The championship of the local service: a new one each week, with the rivals of championship.json and the
// player's best battle among them.
class LocalChampionship {
public:
    explicit LocalChampionship(Json file) : file(std::move(file)) {}

    void upload(const Json& record) const;
    Json standings(const std::string& ownUid, const std::string& ownName) const;

private:
    int rankOf(int score) const;
    void closeOldPeriod() const;

    Json file;
};
