#pragma once
#include "engine/scene/Component.h"

// The base of the placers, for a piece whose traps are drawn by chance instead of written down: `Init` borrows them from the
// pool and puts them on marked points, `Recycle` gives them back.
class TrapUtil : public Component {
public:
    enum class Choice { One, OneBar, Half, All };  // of the points. A bar is a high one every second time
    std::vector<Ref<Node>> positions;
    std::string trapName;          // if set, it places these each time it is shown, and takes them back when it is hidden
    std::vector<Ref<Node>> traps;  // those it has placed
    explicit TrapUtil(Choice choice = Choice::One) : choice(choice) {}
    virtual void Init(std::string_view tag, Node& parent);  // `tag`: their name in the pool
    void Recycle();
    void enabled() override;
    void disabled() override;
    static void describe(Description<TrapUtil>& d);

protected:
    Ref<Node> put(std::string_view tag, const Node& point, Node& parent);  // null if the pool has no such thing
    void forgetLostTraps();  // A trap that was knocked away has returned to the pool by itself, and may be lent again.
private:
    const Choice choice;
    Ref<Node> holder;  // the parent of `traps`
};
