#pragma once
#include "engine/draw/Coverage.h"
#include "engine/draw/Stroke.h"

// Compares what the painter paints with what it painted in the frame before.
class Changes {
public:
    void forget() { known = false; }  // all of the next frame is new
    // May put strokes back where they were painted before, if nobody sees the difference.
    void find(std::vector<Stroke>& strokes, const Coverage& scenes);

    // The frame is painted in layers, so that what moves needn't bring along all that lies below it.
    enum { Calm, Seldom, Whole, LAYERS };  // what stays for long; what changes now and then; everything
    struct Layer {
        std::size_t end = 0;      // of its strokes; the first ones may belong to lower layers
        std::vector<Area> areas;  // what must be painted anew: rectangles of whole pixels that don't overlap
    };
    const Layer& layer(int number) const { return layers[number]; }
    bool settled() const { return alike >= SETTLED; }  // no screen is opening

private:
    static constexpr std::size_t WATCHED = 90;  // frames, after which the layers are chosen again
    static constexpr std::size_t SETTLED = 20;  // frames without a new stroke: a screen that is opening has enough to do
    void compare(std::vector<Stroke>& strokes);
    void compareLayer(int number, const std::vector<Stroke>& strokes);
    void chooseLayers();
    bool known = false;
    std::vector<Stroke> last;
    Coverage cells, lastScenes;
    struct Watched : Layer {
        bool changed = false;  // in the latest frame
    } layers[LAYERS];
    std::size_t firstChanges[WATCHED];  // how many strokes came before the first that had changed, in each of these frames
    std::size_t frames = 0, alike = 0;
};
