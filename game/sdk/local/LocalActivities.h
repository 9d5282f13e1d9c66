#pragma once
#include "engine/data/Json.h"

// The channel activities of the local service, from activities.json. Its wheel is always open and gives some
// free spins each day.
class LocalActivities {
public:
    explicit LocalActivities(Json file) : file(std::move(file)) {}

    Json list() const;
    Json spin() const;
    std::string odds() const;  // of the wheel, for the player

private:
    void giveFreeSpins() const;
    int slotOf(int roll) const;
    Json file;
};
