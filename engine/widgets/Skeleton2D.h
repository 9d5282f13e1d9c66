#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/SkeletonData.h"
#include "engine/widgets/Widget.h"

struct Cutout;

// Shows a flat figure and plays its animations (SkeletonData.h). Its node lies at the figure's feet.
// What it plays, it plays by name; a loop or not, that is up to the player, not to the file.
class Skeleton2D : public Widget {
public:
    Skeleton2D() { pivot = Pivot::Bottom; }
    bool loop = true;
    float speed = 1;
    Handlers completed;  // at each end of an animation, of each round of a loop too

    // Another figure: it starts again with the animation of the same name. Null, or a name without a file: nothing is seen.
    void setData(const SkeletonData* data);  // must last as long as it is shown
    bool setData(std::string_view name);     // false: no such figure
    const SkeletonData* data() const { return figure; }

    // "": it rests as it was built. A name that the figure lacks is logged, and it rests.
    void play(std::string_view animation);
    void play(std::string_view animation, bool inLoop) {
        loop = inLoop;
        play(animation);
    }
    const std::string& playing() const { return animation; }
    void reset();                  // its animation begins again
    void step(float seconds = 0);  // moves on at once, also while it is hidden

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
