/*
 * Shows the guide's content, moves the finger into the container and shifts the container's depth
 * relative to the shade. A click on the container's button removes the handler and hides the guide
 * again.
 */
#include "game/ui/guide/VexUIGuidItemUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/UIManager.h"

static constexpr int ABOVE_SHADE = 2;

void VexUIGuidItemUI::shiftDepths(bool raise) const { UIManager::SetDepth(spShader->depth + ABOVE_SHADE, *container, raise, true); }

void VexUIGuidItemUI::Show() {
    // It is looked up at each showing because the container may have changed.
    button = container->componentBelow<Button>();
    rlContent->setActive(true);
    spFinger->node().setParent(*container);
    spFinger->node().setLocalPosition(fingerPos);
    if (button)
        button->clicked.add(this, &VexUIGuidItemUI::OnClicked);
    // The finger is already in the container here, and Hide() takes it out only after the shift
    // back, so both shifts meet the same nodes.
    shiftDepths(true);
}
void VexUIGuidItemUI::Show(const Ref<Node>& tran) {
    if (tran)
        container = tran;
    Show();
}
void VexUIGuidItemUI::Show(float x, float y, float z) { Show(container, x, y, z); }
void VexUIGuidItemUI::Show(const Ref<Node>& tran, float x, float y, float z) {
    // This must not be null: it replaces the container, which Show() uses at once.
    container = tran;
    fingerPos = {x, y, z};
    Show();
}

void VexUIGuidItemUI::OnClicked() {
    if (button)
        button->clicked.remove(this, &VexUIGuidItemUI::OnClicked);
    Hide();
}
void VexUIGuidItemUI::Hide() {
    rlContent->setActive(false);
    shiftDepths(false);
    spFinger->node().setParent(*rlContent);
}
bool VexUIGuidItemUI::isForceShow() const { return isShow() && spShader->node().active(); }

void VexUIGuidItemUI::describe(Description<VexUIGuidItemUI>& d) {
    FIELDS(d, container, fingerPos);
    // Show is overloaded, so the cast picks the form without arguments.
    d.message("Show", static_cast<void (VexUIGuidItemUI::*)()>(&VexUIGuidItemUI::Show));
    CHILDREN(d, rlContent, spShader, spFinger);
}
