#pragma once
#include "game/level_map/rules/Receive_Data_structure.h"
#include "game/shop/NoticeItem.h"

// What a level's screen suggests to make the current hero stronger, and the way there.
class UpgradeSuggestion {
public:
    // About: 0 his first weapon, 1 the weapon, 2 himself, below 0 anything. What can't grow gives way to what can.
    Receive_Data_structure choose(int type);
    void follow(const std::string& fromPanel, bool guided);  // opens the screen for what was chosen last, in place of that panel
    void OnBack() const;                                     // shows that panel again
private:
    NoticeItem mLastItem{.noticeType = int(NoticeType::NORMAL)};
    std::string Name;
};
