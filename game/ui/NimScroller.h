#pragma once
#include "engine/widgets/ScrollView.h"

// A list panel that a NimScroller drags.
class Scrollable {
public:
    virtual float getContainerSize() = 0;  // length of its content along the scroll axis
    virtual bool isHorizon() = 0;
    virtual void onScroller(float) {}  // called after the list has moved, with its visible length
protected:
    ~Scrollable() = default;
};

// A ScrollView whose owner says how long its content is. As that, it is on the node of the clipping Panel, and the node's
// position is the scroll offset.
//
//     mScroller->setTarget(this);                 // class RankUIV2 : public GameScreen<RankUIV2>, public Scrollable
class NimScroller : public ScrollView {
public:
    template <class T> void setTarget(T* target) { setTarget(target, target); }
    void generalCollider(float size);  // sets the length of the content
    void setPosition(float x, float y, bool immediate);

    void created() override;
    void animationStep(float dt) override;
    static void describe(Description<NimScroller>& d);

private:
    void setTarget(Component* owner, Scrollable* list);
    Ref<Component> owner;  // of `target`, which is gone when this is null
    Scrollable* target = nullptr;
    Vec2 beginning;  // the upper left corner of the content
    Vec3 reportedPlace{0, 0, -1};
};
