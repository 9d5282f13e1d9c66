#pragma once
#include "engine/draw/DrawList.h"

class Drawable;
class MeshPrograms;
class Node;
class Pictures;
class Program;
class QuadStream;

// Draws the world into the window, camera by camera: opaque meshes sorted by texture and mesh, their outlines, the sky, and
// then everything transparent from back to front. It doesn't touch the GPU before the first frame.
class Renderer {
public:
    explicit Renderer(Pictures& pictures);
    ~Renderer();
    Renderer(const Renderer&) = delete;

    void draw(Node& world);                                   // with every camera in play; what lies below the interface's root is left out
    void draw(Node& subtree, const View& view, float alpha);  // over what was drawn before, without haze
    static bool hasCamera();                                  // else draw(world) shows nothing
    // The rectangles of the screen that this would touch, in pixels. Returns whether there are meshes, which need a depth buffer.
    bool findBounds(Node& subtree, const View& view, std::vector<Area>& areas);

    // The graphics driver compiles each pipeline state at its first use, which stalls a frame. This warms up the usual
    // states invisibly, one in each of the next frames.
    void rehearse() { rehearsals = REHEARSALS; }
    // Asks for the world in the next frame even if a screen hides it, so that its meshes and textures reach the GPU early.
    void warmUp() { worldWanted = true; }
    bool warmingUp() const { return worldWanted || rehearsals > 0; }

    struct Figures {
        int draws = 0, triangles = 0;
    };
    Figures figures;  // counted until somebody clears them

private:
    struct Soft {  // a transparent thing, or quads
        int order;
        float distance;
        const DrawItem* item;
        const DrawList::Quads* run;
    };
    struct Usual;
    static constexpr int REHEARSALS = 9;
    void prepare();
    void rehearse(int way);
    void gather(Node& subtree);
    void fill(const View& view, unsigned layers);
    void clear(const View& view, bool depth, const Colour* colour);
    void drawList(bool sky, const Haze* haze, float alpha);
    struct Depth {
        float nearest, farthest;
    };
    Depth depthOf(const DrawItem& item) const;
    void drawItem(const DrawItem& item, float outline, float alpha);
    void flushPart(int triangles);
    void drawSolid();
    float outlineOf(const DrawItem& item) const;
    void drawOutlines();
    Colour horizonOf(const Haze* haze) const;
    void drawSky(const Haze* haze);
    void drawSoft(const Haze* haze, float alpha);
    void drawSoftItem(const DrawItem& item, float alpha);
    void drawQuads(std::size_t& at, const Haze* haze, float alpha);

    Pictures& pictures;
    DrawList list;
    std::vector<Drawable*> seen;
    std::vector<const DrawItem*> solid, backdrops;
    std::vector<Soft> soft;
    std::vector<QuadCorner> sorted;
    int rehearsals = 0;  // still to come
    bool worldWanted = false;
    bool paysInParts = false, inParts = false;  // a software driver begins to fill pixels before the whole world is drawn
    int unflushed = 0;                          // triangles
    Usual* usual = nullptr;
    MeshPrograms* meshes = nullptr;
    Program *quadProgram = nullptr, *skyProgram = nullptr;
    QuadStream* quads = nullptr;
};
