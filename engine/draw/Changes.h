#pragma once
#include "engine/draw/Coverage.h"
#include "engine/draw/Stroke.h"

// Compares what the painter paints with what it painted in the frame before.
class Changes {
public:
    void forget() { known = false; }  // all of the next frame is new
    void find(const std::vector<Stroke>& strokes, const Coverage& scenes);

    // What must be painted anew: rectangles of whole pixels that don't overlap.
    const std::vector<Area>& areas() const { return changed; }

    // So many of the first strokes haven't changed for a while: the ground on which the others move.
    std::size_t ground() const { return still; }
    bool hasNewGround() const { return newGround; }

private:
    static constexpr int CALM = 90;  // frames
    std::size_t compare(const std::vector<Stroke>& strokes);
    void add(const Stroke& stroke);
    void findGround(std::size_t firstChange);
    bool known = false;
    std::vector<Stroke> last;
    Coverage cells, lastScenes;
    std::vector<Area> changed;
    std::size_t still = 0, calm = SIZE_MAX;  // the fewest that were still in any of the latest frames
    int frames = 0;                          // that were watched for it
    bool newGround = false;
};
