#pragma once
#include "game/sdk/UIInf.h"

// What the publisher's services show goes through the panel manager.
class OnNoNetCallback : public UIInf {
public:
    void ShowAlertTip(const std::string& message) override;
    void ShowPanel(const std::string& panelName, int depth) override;  // "RankUI" always at 200
    Ref<Node> getPanel(const std::string& panelName) override;
    void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) override;
};
