#include "game/enemies/bosses/Parabola.h"
#include <cmath>

Parabola::Parabola(float apex, float end, float seconds) {
    const bool isExtreme = apex > 0 ? apex >= end : apex < 0 && apex <= end;
    if (!isExtreme) {
        startSpeed = end / seconds;
        return;
    }
    startSpeed = 2 * (apex + std::copysign(std::sqrt(apex * (apex - end)), apex)) / seconds;
    acceleration = -startSpeed * startSpeed / (2 * apex);
}
