#pragma once
#include "engine/scene/Component.h"
class Sprite;

// Marks a step of a guided sequence. The control to be tapped lies below this node; while the step is shown, its
// widgets are raised above the guide's shade.
class VexUIGuidItem : public Component {
public:
    int groupId = 0, index = 0;  // the sequence, and the place in it
    Vec3 spFingerPos;

    void Show(int colliderDepth, Sprite& shader, Sprite& finger);
    void Reverse();
    void SetDepth(Node& tran, bool add, int& hightDepth) const;  // of all widgets below `tran`; hightDepth returns the highest
    int CompareTo(const VexUIGuidItem& other) const { return index - other.index; }
    static void describe(Description<VexUIGuidItem>& d);

private:
    int mAddedDepth = 0;
};
