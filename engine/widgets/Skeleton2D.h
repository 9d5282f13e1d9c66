#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/SkeletonData.h"
#include "engine/widgets/Widget.h"

struct Cutout;

// Shows a 2D skeletal figure and plays its animations by name (see SkeletonData.h). The node is at the figure's feet.
// `loop` decides whether an animation repeats, not its file.
class Skeleton2D : public Widget {
public:
    Skeleton2D() { pivot = Pivot::Bottom; }
    bool loop = true;
    float speed = 1;
    Handlers completed;  // called at the end of an animation, and of each round of a loop

    // Changes the figure and restarts the animation of the same name. With null, or an unknown name, nothing is drawn.
    void setData(const SkeletonData* data);  // must outlive its use
    bool setData(std::string_view name);     // false: there is no such figure
    const SkeletonData* data() const { return figure; }

    // An empty name gives the rest pose. So does an unknown one, which is logged.
    void play(std::string_view animation);
    void play(std::string_view animation, bool inLoop) {
        loop = inLoop;
        play(animation);
    }
    const std::string& playing() const { return animation; }
    void reset();                  // restarts its animation
    void step(float seconds = 0);  // advances at once, even while it is hidden

    int count() const;                 // of animations
    float duration(int number) const;  // seconds at speed 1; 0 without such an animation
    float duration(std::string_view animation) const;

    void created() override;
    void animationStep(float dt) override { step(dt); }
    Vec2 room() const override;
    void draw(Pen& pen) override;
    static void describe(Description<Skeleton2D>& d);

private:
    struct Spot {  // of a joint, in the units of the node
        Vec2 at, right, up;
        float alpha;
    };
    void place();
    void findCutouts();
    const SkeletonData* figure = nullptr;
    std::string name, animation;  // name: of the figure in the template
    int clip = -1;
    float time = 0;
    bool over = false;
    std::vector<SkeletonData::Pose> poses;
    std::vector<Spot> spots;
    std::vector<const Cutout*> cutouts;  // of the drawn bones
    int version = 0;                     // of the atlases, when they were found
};
