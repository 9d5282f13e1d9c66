#pragma once
#include "game/runner/PlayerPart.h"

// What makes a giant of the hero heavy: he grows and shrinks in jerks, and he stamps along the road. Each step shakes it, raises
// dust and is heard.
class GiantSteps : public PlayerPart {
public:
    std::string clip = "stomp";                            // two steps, the first at its beginning
    std::vector<std::string> blows{"attack1", "attack2"};  // where he stands: from the right, from the left
    float growth = 0.75f;                                  // seconds in which he takes his new size
    void strike();                                         // shows the next blow; only what he strikes knows what it does
    void lateStep(float dt) override;                      // after whatever has changed him
    static void describe(Description<GiantSteps>& d);

private:
    void grow(float dt, float wanted);
    void stamp();
    Ref<Node> step;                    // effect
    float size = 1, from = 1, to = 1;  // times his own
    float growing = 0;                 // seconds
    float aside = 0;                   // from where he was before he leapt to the middle of the road
    int foot = 0;
    std::size_t blow = 0;
    bool wasGiant = false;
};
