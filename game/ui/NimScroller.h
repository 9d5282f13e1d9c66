#pragma once
#include "engine/widgets/ScrollView.h"

// A list panel that a NimScroller drags.
class Scrollable {
public:
    virtual float getContainerSize() = 0;  // of its content, along the way it is dragged
    virtual bool isHorizon() = 0;
    virtual void onScroller(float) {}  // the list has moved; with the visible size
protected:
    ~Scrollable() = default;
};

// A list whose owner says how long its content is. It stands on the node of the clipping Panel, as a
// ScrollView does, and is one: that node's place says how far the list was moved.
//
//     mScroller->setTarget(this);                 // class RankUI : public Component, public Scrollable
class NimScroller : public ScrollView {
public:
    template <class T> void setTarget(T* target) { setTarget(target, target); }
    void generalCollider(float size);  // the content has this length now
    void setPosition(float x, float y, bool immediate);

    void created() override;
    void animationStep(float dt) override;
    static void describe(Description<NimScroller>& d);

private:
    void setTarget(Component* owner, Scrollable* list);
    Ref<Component> owner;  // of the list: it may be gone
    Scrollable* target = nullptr;
    Vec2 beginning;  // the upper left corner of the content
    Vec3 toldPlace{0, 0, -1};
};
