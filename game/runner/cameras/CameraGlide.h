#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"

class Camera;

// Between the follow camera's rig and its camera. Another kind of place, or another point on the hero to look at, is wanted at
// once, and the rig hurries there: seen from it, the hero would leap across the picture. So the picture leaves the one before
// softly, beside the running hero, and joins the rig.
class CameraGlide : public Component {
public:
    float duration = 0.6f;  // seconds
    float view = 60;        // degrees; wanted in the end

    void begin();           // from what was seen last
    void end();             // joins the rig at once: somebody else leads it, or the run begins
    void follow(float dt);  // after each step of the rig
    void created() override;
    static void describe(Description<CameraGlide>& d);

private:
    struct Picture {  // in the hero's axes
        Vec3 place;
        Turn turn;
        float view = 60;
    };
    Picture ofRig() const;
    void show(const Picture& picture);
    Ref<Camera> camera;
    Picture from, seen;
    float passed = 0;
};
