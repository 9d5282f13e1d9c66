#pragma once
#include "engine/scene/Component.h"

// What the pet's coin skill and showers of coins have under way. A new run takes it all back.
class PetCoinManager : public Component {
public:
    void AddPetCoin(int row) { rows.push_back(row); }  // of Coins
    void AddRewardObject(Node& carrier) { carriers.push_back(&carrier); }
    void RemoveRewardObject(Node& carrier);
    void Logic(float dt);  // RunDirector calls it in each fixed step: forgets rows of which he has all
    void Reset();
    static void describe(Description<PetCoinManager>& d);

private:
    std::vector<int> rows;
    std::vector<Ref<Node>> carriers;
};
