#pragma once
#include "engine/data/Table.h"
#include "game/ui/Listeners.h"

// One row of the table "uiNamesMap": a panel, and the name under which its changes are reported. A row for "-1" has all
// panels reported.
struct PanelItem {
    std::string prefabName, simpleName;
    static void describe(Description<PanelItem>& d);
};

// A change from one panel to another.
struct PanelChagneTask {
    std::string fromPaneName, toPanelName;
    bool needSend = true, isShow = false;
    bool isEmpty() const { return fromPaneName.empty() && toPanelName.empty(); }
    bool Equal(const PanelChagneTask& task) const { return fromPaneName == task.fromPaneName && toPanelName == task.toPanelName; }
    bool isRevert(const PanelChagneTask& task) const { return fromPaneName == task.toPanelName && toPanelName == task.fromPaneName; }
};

// Collects a burst of panel changes and reports the relevant ones when it is over. Part of the panel manager.
class PanelChanges {
public:
    Listeners<const std::string&, const std::string&, const std::string&> event;

    bool shown(const std::string& panel, const std::string& top);  // `top` was the top panel before. Returns true if there is something to report
    void hidden(const std::string& panel);
    void Combine();

private:
    std::string reportedName(const std::string& panel) const;
    static const std::vector<PanelItem> BUILT_IN;
    Table<PanelItem> names{"uiNamesMap", BUILT_IN};
    std::vector<PanelChagneTask> tasks;
    std::string preHidePanel;
    double lastHide = -1;  // in seconds of interface time
};
