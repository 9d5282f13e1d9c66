#pragma once

class ModelControl;

// While the hero just runs, he does something special every 5 to 10 seconds.
class RandomRun {
public:
    void RandomRunLogic(ModelControl& model, float dt);                   // waits for the next one, and starts it
    void RandomAnimationLogic(ModelControl& model, float dt, bool busy);  // ends the one that shows
    void ResetActionTime();
    void cancel() { showRandomAction = false; }
    void Reset();
    bool shows() const { return showRandomAction; }

private:
    bool showRandomAction = false;
    float curActionTime = 0, totalActionTime = 0;
    float curSpaceTime = 0, totalSpaceTime = 7;
};
