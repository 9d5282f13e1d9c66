#pragma once
#include "engine/scene/Component.h"

// Hands over goods that were bought outside the game. The platform sends the message "MissionOrders" to this node in the
// boot scene, with a JSON object of goods and counts: {"4": 2} brings two packs of 70 diamonds.
// An entry that is no pair of whole numbers, names unknown goods or has a count below 1 is skipped.
class MissionOrderLogic : public Component {
public:
    void MissionOrders(const std::string& data);
    static void describe(Description<MissionOrderLogic>& d);
};
