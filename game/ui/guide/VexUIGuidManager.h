#pragma once
#include "engine/scene/Component.h"
#include <map>
class Sprite;
class VexUIGuidItem;

// Leads the player through the VexUIGuidItems of one group, in the order of their indexes (screens/kit/tap_guide).
// ShowGuid() begins; call CheckPanel() with each screen that opens meanwhile, and CheckNeedGuid() after a tap that
// opens none. The shade and the finger move into the guided screen, so end the guide before destroying that.
class VexUIGuidManager : public Component {
public:
    static inline Ref<VexUIGuidManager> instance;

    void ShowGuid(const Ref<VexUIGuidItem>& item);  // null ends the guide
    void BeginInPanel();                            // for a button: begins with the first step in the screen that holds this guide
    void FinishGuid(int groupId);
    void CheckPanel(Node& panel);  // goes on if it holds new steps
    void CheckNeedGuid();          // shows the next step, or ends after the last
    bool isGuiding() const;
    void FindGuidItem(VexUIGuidItem& item);
    int CheckHasGuidItem(Node& tran);  // collects the new steps of the running group; returns how many

    void created() override { instance = this; }
    static void describe(Description<VexUIGuidManager>& d);

private:
    Ref<VexUIGuidItem> mPreGuidItem;  // the step that is shown
    Ref<Sprite> spShader, spFinger;
    std::map<int, std::vector<Ref<VexUIGuidItem>>> guidItems;
};
