#pragma once
#include "game/ui/GameScreen.h"

class Label;

// Closes a battle during the anniversary competition: the player's rank and score, and how each has moved.
class UIGameOverTwoYears : public GameScreen<UIGameOverTwoYears> {
public:
    static constexpr const char* Name = "UIGameOverTwoYears";

    static void Show();
    static void Refresh_Rank();  // when the upload was answered; does nothing unless the screen exists
    void init();
    void OnClickPackage();
    void OnClose() override;  // back to the menus

    static void describe(Description<UIGameOverTwoYears>& d);

private:
    Ref<Node> ranked, unranked, m_objectArrowRank, m_objectArrowScore;
    Ref<Label> m_labelRank, m_labelScore, m_labelRankPre, m_labelScorePre;
    std::string m_stringRank, m_stringScore;  // prefixes
};
