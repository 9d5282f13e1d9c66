#pragma once

// The speed factor of a speed-up over time: it rises, holds and drops. The hero and the thief he chases have one each.
class SpeedUp {
public:
    enum class AccelerateType { Type_Up, Type_Still, Type_Down };

    void start(float from, float maxMutiple, float accelerate, float duration);
    float step(float dt);  // returns the factor; 1 once it has ended
    void stop() { showEffect = false; }
    bool running() const { return showEffect; }

private:
    AccelerateType accelerateType = AccelerateType::Type_Up;
    bool showEffect = false;
    float duration = 0, accelerate = 0, curTime = 0;
    float playerMutiple = 1;  // the factor from which it rises and to which it returns
    float deltaMutiple = 0;   // from there to the top
};
