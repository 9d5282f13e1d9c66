#pragma once
#include "engine/scene/Component.h"
class Sprite;
struct HeroChosenEvent;

// The pin with the hero's face at the newest level. It leans away from the next level, so as not to hide it.
class HeroMarker : public Component {
public:
    void standAt(Vec2 level, Vec2 next);  // the places of its level and of the one after it
    void hopTo(Vec2 level, Vec2 next, float seconds);

    void created() override;
    void enabled() override { showFace(); }
    void animationStep(float dt) override;
    static void describe(Description<HeroMarker>& d);

private:
    struct Pose {
        Vec2 at;
        float lean = 0;  // degrees; above 0 to the left
    };
    static Pose poseAt(Vec2 at, Vec2 next);
    void show();
    void showFace();
    void onHeroChosen(HeroChosenEvent&) { showFace(); }  // he may have been won on the map itself

    Ref<Node> pin;
    Ref<Sprite> face;
    Pose from, to;
    float way = 1, seconds = 1;  // of the hop; way: 0 to 1
};
