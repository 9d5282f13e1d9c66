#pragma once
#include "engine/scene/Component.h"
class Button;
class Sprite;

// A guide of one step: it raises a container above its shade and points at it until the container's button is clicked.
class VexUIGuidItemUI : public Component {
public:
    void Show();
    void Show(const Ref<Node>& tran);      // null keeps the container
    void Show(float x, float y, float z);  // the finger's place in the container
    void Show(const Ref<Node>& tran, float x, float y, float z);
    void OnClicked();
    void Hide();
    bool isShow() const { return rlContent->active(); }
    bool isForceShow() const;  // with its shade, so that nothing else can be tapped
    static void describe(Description<VexUIGuidItemUI>& d);

private:
    void shiftDepths(bool raise) const;
    Ref<Node> rlContent, container;
    Ref<Sprite> spShader, spFinger;
    Vec3 fingerPos;
    Ref<Button> button;
};
