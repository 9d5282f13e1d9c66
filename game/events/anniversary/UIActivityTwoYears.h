#pragma once
#include "game/ui/GameScreen.h"

class Label;
struct CompetitionData;
struct NewDayEvent;

// The main page of the anniversary competition: the player's standing, the top of the rank list and the time
// left. Once a period, when fresh standings arrive, it grants the reward for the previous period's rank.
class UIActivityTwoYears : public GameScreen<UIActivityTwoYears> {
public:
    static constexpr const char* Name = "Online_activity_Panel";

    // Asks for a network or a nickname first, if one is missing; a player who declines sees the page offline.
    static void Show();
    static void Show1(bool online);
    void init(bool online);
    void RefreshGet();
    void Refresh();

    void OnClickSure();  // to the battle lobby
    void OnClickAbout();
    void OnClickBuyRoleGift();
    void OnClickBox0();
    void OnClickBox1();
    void OnClickBox2();

    void setUp() override;
    void refresh() override;
    static void describe(Description<UIActivityTwoYears>& d);

private:
    void onNewDay(NewDayEvent&);
    void showPlayer(const CompetitionData* data);
    void showRanks(const CompetitionData& data);
    Routine countDown(int left);

    Ref<Node> online, offline, m_objectNoRank, rows;
    Ref<Label> m_labelName, m_labelFighting, m_labelScore, m_labelTime;
    std::string m_stringName, m_stringFighting, m_stringScore, m_stringTime;  // formats with one "{}"
    bool m_isInternet = false;
};
