#pragma once
#include "engine/scene/Node.h"
class NimAnimation;

// A group of widgets and the animation that shows and hides it, if there is one.
struct ObjectMap {
    Ref<Node> obj;
    Ref<NimAnimation> anima;

    ObjectMap() = default;
    explicit ObjectMap(Node& group);  // with the animation on its node, if any
    ObjectMap(const Ref<Node>& obj, const Ref<NimAnimation>& anima) : obj(obj), anima(anima) {}
    // Plays the intro or the outro, unless the group is heading that way already. With `force`, or without an animation, it switches at once.
    void setVisible(bool visible, bool force = false) const;
};

// The same pair, as the run's display names it.
struct ItemInfos {
    Ref<Node> rlContent;
    Ref<NimAnimation> anima;

    ItemInfos() = default;
    ItemInfos(const Ref<Node>& obj, const Ref<NimAnimation>& anima) : rlContent(obj), anima(anima) {}
    void setVisible(bool visible, bool force = false) const { ObjectMap(rlContent, anima).setVisible(visible, force); }
};
