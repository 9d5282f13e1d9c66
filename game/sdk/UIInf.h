#pragma once
#include "engine/scene/Ref.h"
#include <string>

class Node;

// The screens that the services open by name.
struct PanelType {
    static constexpr const char* Rank_UI = "RankUI";
};

enum class NOTE_FROM { GET_CD_KEY, OPEN_RANK, GET_RANK_DATA, OPEN_GAME_CENTER };
enum class NOTE_REASON { NO_NET };

// How the publisher's services reach the screens without knowing them.
class UIInf {
public:
    virtual ~UIInf() = default;
    virtual void ShowAlertTip(const std::string& message) = 0;
    virtual void ShowPanel(const std::string& panelName, int depth) = 0;
    virtual Ref<Node> getPanel(const std::string& panelName) = 0;  // null if it isn't open
    virtual void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) = 0;
};

// For the time before the screens register theirs: nothing is shown.
class EmptyGameDataInf : public UIInf {
public:
    void ShowAlertTip(const std::string&) override {}
    void ShowPanel(const std::string&, int) override {}
    Ref<Node> getPanel(const std::string&) override { return {}; }
    void showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) override;
};
