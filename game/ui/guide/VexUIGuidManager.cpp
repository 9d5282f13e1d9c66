/*
 * Leads through a group of items one at a time, with one shade and one finger that go from item to
 * item. guidItems holds the known items of each group in order of index, and mPreGuidItem is the
 * one on show. ShowGuid() makes each change: it lowers the old item, then raises the new one or,
 * given null, ends the guide and forgets its group.
 */
#include "game/ui/guide/VexUIGuidManager.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/UIManager.h"
#include "game/ui/guide/VexUIGuidItem.h"
#include <algorithm>

bool VexUIGuidManager::isGuiding() const { return mPreGuidItem && node().active() && spShader && spShader->node().active(); }

void VexUIGuidManager::ShowGuid(const Ref<VexUIGuidItem>& item) {
    // This has to come before the new item is raised: if it is the same item, Show() would
    // overwrite the amount to take back.
    if (mPreGuidItem)
        mPreGuidItem->Reverse();
    node().setActive(bool(item));
    if (item) {
        FindGuidItem(*item);
        item->Show(spShader->depth, *spShader, *spFinger);
    } else {
        spFinger->node().setParent(node());
        spShader->node().setParent(node());
        node().setLayer(node().layer());
        if (mPreGuidItem)
            guidItems.erase(mPreGuidItem->groupId);
    }
    mPreGuidItem = item;
}

void VexUIGuidManager::BeginInPanel() {
    Node& panel = *UIManager::instance->GetContainerPanel(node());
    // The item goes first, because CheckHasGuidItem() collects only items of the group on show.
    ShowGuid(panel.componentBelow<VexUIGuidItem>());
    CheckHasGuidItem(panel);
}
void VexUIGuidManager::FinishGuid(int groupId) {
    if (isGuiding() && mPreGuidItem->groupId == groupId)
        ShowGuid(nullptr);
}

void VexUIGuidManager::FindGuidItem(VexUIGuidItem& item) {
    std::vector<Ref<VexUIGuidItem>>& group = guidItems[item.groupId];
    // Removing the item before adding it keeps it in the group once, and dead references go before
    // the sort, which would follow them.
    std::erase_if(group, [&](const Ref<VexUIGuidItem>& known) { return !known || known.get() == &item; });
    group.push_back(&item);
    std::ranges::stable_sort(group, [](const Ref<VexUIGuidItem>& a, const Ref<VexUIGuidItem>& b) { return a->CompareTo(*b) < 0; });
}

int VexUIGuidManager::CheckHasGuidItem(Node& tran) {
    int found = 0;
    tran.eachBelow<VexUIGuidItem>([&](VexUIGuidItem& item) {
        if (mPreGuidItem && item.groupId == mPreGuidItem->groupId && !std::ranges::count(guidItems[item.groupId], Ref(&item))) {
            FindGuidItem(item);
            ++found;
        }
    });
    return found;
}

void VexUIGuidManager::CheckPanel(Node& panel) {
    // Only items not known before count, so a panel without new ones leaves the present step on
    // show.
    if (isGuiding() && CheckHasGuidItem(panel) > 0)
        CheckNeedGuid();
}

void VexUIGuidManager::CheckNeedGuid() {
    if (!isGuiding())
        return;
    const std::vector<Ref<VexUIGuidItem>>& group = guidItems[mPreGuidItem->groupId];
    const auto next = std::ranges::find(group, mPreGuidItem) + 1;
    // The reference is copied because ShowGuid() changes or erases the group that next points
    // into. After the last item it gets null and the guide ends.
    ShowGuid(next < group.end() ? Ref(*next) : nullptr);
}

void VexUIGuidManager::describe(Description<VexUIGuidManager>& d) {
    CHILDREN(d, spShader, spFinger);
    MESSAGES(d, BeginInPanel, CheckNeedGuid);
}
