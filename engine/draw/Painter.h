#pragma once
#include "engine/draw/Changes.h"

class KeptFrame;
class Program;
class QuadStream;
class Renderer;
struct View;

// Draws the interface: flat textures, letters and small 3D scenes, in the order of the calls, in few
// draw calls: quads that share a texture are batched wherever nothing else lies between them.
// Fill rate is the main cost, so whatever an opaque dialog covers is skipped, and a flat shade samples no texture.
// All places are canvas units: 720 × 1280, origin in the middle, x right, y up.
// Corners run bottom left, bottom right, top right, top left; uv from the texture's top left, 0 to 1.
class Painter {
public:
    explicit Painter(Renderer& renderer);
    ~Painter();
    Painter(const Painter&) = delete;

    // Call begin(), paint everything visible, then call end(), which issues the draw calls.
    void begin(const Placement& canvas);  // where the interface's root stands: scene() needs it
    void end();
    void setWorld(Node& root) { world = &root; }  // the next end() draws it first, unless an opaque screen hides all of it
    // The next end() draws all that the window shows, which needn't be clear. Without a graphics card it paints only what has
    // changed since the last such frame, as long as the world is hidden.
    void continueFrame() { continues = true; }

    void quad(const Picture& picture, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour colour, bool additive = false);
    void quad(const Picture& picture, const Vec2 (&corner)[4], const Vec2 (&uv)[4], const Colour (&colours)[4], bool additive = false);
    // A letter with its outline beside it, from an atlas of format Picture::Glyphs. A colour with a = 0 leaves that
    // part out: draw the outlines of a line first, or a neighbour's outline covers strokes.
    void glyph(const Picture& atlas, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour fill, Colour outline);

    // Until popClip, nothing is seen outside this upright rectangle and those around it.
    void pushClip(Vec2 low, Vec2 high);
    void popClip();

    // Fills what the window has beside the canvas: the next end() draws this texture there, as if it covered the whole window.
    void fillSides(const Picture& picture, Colour tint);

    // What is shown at and below this node (models, particles, trails) is drawn here: over all that was painted
    // before, under all that comes after, without haze. Its places count as canvas units; z sorts it only among itself.
    // It may bring its own Light.
    void scene(Node& subtree, float alpha = 1);

private:
    using Corner = Stroke::Corner;
    enum Sizes {  // of the texture, for one quad
        Any,      // small on the screen: whatever its neighbours use
        Largest,  // software drivers are then several times as fast
        All       // shrunk, and jagged without the smaller sizes
    };
    struct Batch {  // becomes one draw
        const Picture* picture = nullptr;
        bool opaque = false;  // needs no blending
        Sizes sizes = Any;
        std::vector<Corner> corners;
        Coverage covered;
    };
    enum Brush { Plain, Pictured, Shrunk, Letters, BRUSHES };
    Area room() const;
    void add(const Corner (&corners)[4], const Picture& picture);
    static void study(Stroke& stroke);
    Area findHidden();  // returns the largest opaque rectangle
    void paintAll(Node* shownWorld);
    void paintChanges(const Area& covered);
    void paintLayer(int number, std::size_t first);
    void blackenGround(const Area& covered);
    void measureScenes();
    void gather(const Stroke& stroke, const Area& area);
    static Sizes sizesFor(const Stroke& stroke);
    Batch& batchFor(const Stroke& stroke, const Area& area);
    static void addClipped(std::vector<Corner>& corners, const Corner (&four)[4], const Area& clip);
    void prepare();
    void draw(Batch& batch);
    void flush();
    void drawSides();
    View viewOf(const Stroke& scene) const;
    void drawScene(const Stroke& stroke);
    Renderer& renderer;
    Node* world = nullptr;
    std::vector<Stroke> strokes;
    bool continues = false, worldShowed = true;
    KeptFrame* frame = nullptr;
    Changes changes;  // since that frame
    Coverage scenes;  // where this one has scenes
    std::vector<Area> touched;
    std::vector<Batch> batches;
    const Picture* sides = nullptr;
    Colour sidesTint;
    std::size_t open = 0;  // of them hold something; they are drawn in their order
    std::vector<Area> clips;
    Placement canvas;
    Program* programs[BRUSHES] = {};
    QuadStream* stream = nullptr;
    unsigned largestOnly = 0;  // a sampler
};
