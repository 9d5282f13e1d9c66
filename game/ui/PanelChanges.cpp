#include "game/ui/PanelChanges.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/ui/UIManager.h"

static constexpr double STILL_FROM_THERE = 0.3;  // seconds within which a new panel counts as replacing the hidden one

const std::vector<PanelItem> PanelChanges::BUILT_IN;

bool PanelChanges::shown(const std::string& panel, const std::string& top) {
    if (event.empty())
        return false;
    const bool replaces = lastHide >= 0 && Stage::current().interfaceTime - lastHide <= STILL_FROM_THERE;
    const PanelChagneTask task{replaces ? preHidePanel : top, panel, true, true};
    const Row<PanelItem> listed = names.find([&](const PanelItem& item) { return item.prefabName == panel || item.prefabName == "-1"; });
    if (!listed || task.isEmpty())
        return false;
    tasks.push_back(task);
    return true;
}
void PanelChanges::hidden(const std::string& panel) {
    preHidePanel = panel;
    lastHide = Stage::current().interfaceTime;
}

std::string PanelChanges::reportedName(const std::string& panel) const {
    const Row<PanelItem> item = names.find([&](const PanelItem& item) { return item.prefabName == panel; });
    return item ? item->simpleName : panel;
}
void PanelChanges::Combine() {
    std::vector<PanelChagneTask> burst;
    burst.swap(tasks);  // a listener may cause new changes
    for (std::size_t i = 1; i < burst.size(); ++i) {
        PanelChagneTask &earlier = burst[i - 1], &later = burst[i];
        if (earlier.Equal(later))
            earlier.needSend = false;
        else if (earlier.isRevert(later)) {  // opened and closed again: only the panel where the player is now counts
            const Ref<Node> panel = UIManager::instance->GetPanel(earlier.toPanelName);
            earlier.needSend = panel && panel->active();
            later.needSend = !earlier.needSend;
        }
    }
    for (const PanelChagneTask& task : burst)
        if (task.needSend)
            event.call(reportedName(task.fromPaneName), reportedName(task.toPanelName), "");
}

void PanelItem::describe(Description<PanelItem>& d) { FIELDS(d, prefabName, simpleName); }
