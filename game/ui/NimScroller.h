#pragma once
#include "engine/widgets/ScrollView.h"

// A list panel that a NimScroller drags.
class Scrollable {
public:
    virtual float getContainerSize() = 0;          // of its content, along the way it is dragged
    virtual bool isHorizon() = 0;
    virtual void onScroller(float) {}              // it was let go and settles; with the visible size
protected:
    ~Scrollable() = default;
};

// A list whose panel says how long its content is. It stands on the node of the clipping Panel, as a
// ScrollView does, and is one.
class NimScroller : public ScrollView {
public:
    template <class T> void setTarget(T* target) { setTarget(target, target); }
    void generalCollider(float height);            // the content has another length now
    void setPosition(float x, float y, bool immediate);

    void created() override;
    static void describe(Description<NimScroller>& d);
private:
    void setTarget(Component* owner, Scrollable* list);
    void Settle();
    Ref<Component> owner;                          // of the list: it may be gone
    Scrollable* target = nullptr;
};
