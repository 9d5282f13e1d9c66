/*
 * Raises the widgets below the item by a fixed amount and sets the finger above them; Reverse()
 * lowers them by the same amount. The amount is kept in mAddedDepth, so each Show() needs its
 * Reverse() before the next one.
 */
#include "game/ui/guide/VexUIGuidItem.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/UIManager.h"

static constexpr int FINGER_ABOVE = 20;

void VexUIGuidItem::SetDepth(Node& tran, bool add, int& hightDepth) const {
    for (Node& child : tran.children())
        child.eachBelow<Widget>([&](Widget& widget) {
            widget.depth += add ? mAddedDepth : -mAddedDepth;
            hightDepth = max(hightDepth, widget.depth);
        });
}

void VexUIGuidItem::Show(int colliderDepth, Sprite& shader, Sprite& finger) {
    // With the shade at 100, a widget of depth 0 rises to 101, just above it.
    mAddedDepth = colliderDepth + 1;
    finger.node().setParent(node());
    shader.node().setParent(*UIManager::instance->GetContainerPanel(node()));
    shader.node().setLayer(finger.node().layer());
    int highest = 0;
    SetDepth(node(), true, highest);
    finger.node().setLocalPosition(spFingerPos);
    // This comes after SetDepth(), which finds the highest depth and would otherwise raise the
    // finger further.
    finger.depth = highest + FINGER_ABOVE;
    for (Node* part : {&finger.node(), &shader.node()}) {  // their tweens begin anew
        part->setActive(false);
        part->setActive(true);
    }
}

void VexUIGuidItem::Reverse() {
    int highest = 0;
    SetDepth(node(), false, highest);
}

void VexUIGuidItem::describe(Description<VexUIGuidItem>& d) { FIELDS(d, groupId, index, spFingerPos); }
