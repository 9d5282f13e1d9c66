#pragma once
#include "engine/base/Area.h"
#include <vector>

class Painter;
class Picture;
class Screen;

// Pictures of what left the canvas, which fade where it stood. Part of the canvas.
class Afterimages {
public:
    struct Leaving {
        float z;
        Vec2 centre;
        float seconds, scale;
    };  // z as that of panels: the smaller the nearer
    ~Afterimages();

    void begin(const Screen& screen, const Leaving& leaving);  // what is drawn until end() belongs to it
    void end();
    void addShade(const Leaving& leaving, Colour colour);  // over the whole window; it needs no picture
    bool waitBehind(float z) const { return next < shown.size() && shown[next].z >= z; }
    void drawBehind(float z, Painter& painter, Area visible);  // before what lies at z is drawn
    void endFrame();

private:
    struct Image : Leaving {
        Picture* picture;
        Colour colour;
        double began;
    };  // no picture: a shade
    void add(const Leaving& leaving, Picture* picture, Colour colour);
    std::vector<Image> shown;  // the farthest first
    Picture* spare = nullptr;  // the last one that has faded: a new one takes long to make
    std::size_t next = 0;
    Picture* open = nullptr;
};
