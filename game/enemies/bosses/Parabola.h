#pragma once

// Motion along one axis that passes an apex and arrives after a given time. Without a usable apex it is a straight line.
class Parabola {
public:
    Parabola() = default;
    Parabola(float apex, float end, float seconds);
    float at(float time) const { return startSpeed * time + acceleration * time * time / 2; }

private:
    float startSpeed = 0, acceleration = 0;
};
