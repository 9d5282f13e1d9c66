#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include <vector>
class Sprite;

// Icons of what the hero has gained, which fly from him to the part of the display that shows it. The sprites below
// this node in the layout are the pool; when all are flying, the next icon ends the oldest flight early.
class FlyingIcons : public Component {
public:
    void send(std::string_view picture, float size, Node& to, const CallBack_Void& arrived);
    void clear();  // without calling back

    void created() override;
    void animationStep(float dt) override;
    static void describe(Description<FlyingIcons>& d);

private:
    struct Flight {
        Ref<Sprite> sprite;
        Ref<Node> to;  // null: it doesn't fly
        CallBack_Void arrived;
        float done = 0;  // 0 to 1
    };
    void place(const Flight& flight);
    static void land(Flight& flight);
    std::vector<Flight> flights;
    std::size_t next = 0;
};
