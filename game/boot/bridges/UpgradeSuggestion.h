#pragma once
#include "game/level_map/rules/Receive_Data_structure.h"
#include "game/shop/NoticeItem.h"

// What a level's screen suggests to make the current hero stronger, and the way there.
class UpgradeSuggestion {
public:
    // `type` is what to suggest: 0 the hero's first weapon, 1 his weapon, 2 the hero himself, below 0 any of them. If that
    // can't be upgraded any further, the suggestion is about what can.
    Receive_Data_structure choose(int type);
    void follow(const std::string& fromPanel, bool guided);  // opens the screen for what was chosen last, in place of that panel
    void OnBack() const;                                     // shows that panel again
private:
    NoticeItem mLastItem{.noticeType = int(NoticeType::NORMAL)};
    std::string Name;
};
