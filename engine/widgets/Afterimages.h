#pragma once
#include "engine/base/Area.h"
#include <vector>

class Painter;
class Picture;
class Screen;

// Snapshots of widgets that were hidden, which fade out where they stood. Part of the canvas.
class Afterimages {
public:
    struct Leaving {  // z as that of panels: the smaller the nearer
        float z;
        Vec2 centre;
        float seconds, scale;
    };
    ~Afterimages();

    void begin(const Screen& screen, const Leaving& leaving);  // captures what is drawn until end()
    void end();
    void addShade(const Leaving& leaving, Colour colour);  // over the whole window; it needs no texture
    float takeShades();                                    // removes those that fade now, and returns how dark they still are together
    void cutShades();                                      // removes them, and adds none until endFrame()
    bool cutsShades() const { return cuts; }
    bool waitBehind(float z) const { return next < shown.size() && shown[next].z > z; }  // of equals, what leaves was in front
    void drawBehind(float z, Painter& painter, Area visible);                            // before what lies at z is drawn
    void endFrame();
    void releaseUnused();  // also the texture of the last one that is fading now, as soon as it has faded

private:
    struct Image : Leaving {  // a shade has no texture
        Picture* picture;
        Colour colour;
        double began;
        float part() const;  // of its time that has passed
    };
    void add(const Leaving& leaving, Picture* picture, Colour colour);
    std::vector<Image> shown;  // the farthest first
    Picture* spare = nullptr;  // the texture of the last one that faded, for reuse: a software driver takes a whole frame to create one
    std::size_t next = 0;
    Picture* open = nullptr;
    bool sparing = true;  // keeps one for reuse
    bool cuts = false;
};
