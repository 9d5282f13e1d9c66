#pragma once
#include "engine/draw/Patches.h"
#include <cstdint>
#include <string>
#include <vector>

class TextureFile;

// A texture on the GPU. It can be made at any time, even without a window, because its pixels are uploaded when it is first
// drawn.
class Picture {
public:
    enum Format { RGBA, Glyphs };                    // 4 bytes a pixel, not multiplied by alpha; or 2: fill and outline of letters
    enum Use { Plain = 0, Repeat = 1, Shrunk = 2 };  // Shrunk: also drawn at less than half its size

    // Rows from the top. Empty pixels: all clear.
    Picture(int width, int height, Format format, std::vector<std::uint8_t> pixels = {}, int use = Shrunk);
    // The caller deletes what these and readAhead() return.
    static Picture* fromFile(const std::string& name);  // a PNG; null when it is missing or damaged. Repeat and Shrunk
    static Picture* unread(const std::string& name);    // the same as if it had been released: only its size is known
    static Picture* target(int width, int height);      // for beginDrawing(); it needs a window
    static Picture* letterPage(int width, int height);  // Glyphs for write(). What was never written shows anything
    ~Picture();
    Picture(const Picture&) = delete;

    int width() const { return wide; }
    int height() const { return high; }
    Format format() const { return kind; }
    unsigned edition() const { return shown; }  // a number that no other texture has, and that changes with what this one shows
    const Patches& patches() const { return known; }

    // Replaces a rectangle, counted from the top left, of a letterPage().
    void write(int x, int y, int width, int height, const std::uint8_t* pixels);
    // Keeps the object, which others refer to, and replaces what it shows.
    void become(int width, int height, std::vector<std::uint8_t> pixels);

    // Between these two calls, drawing goes to this texture instead of the window. Its rows then run from
    // the bottom. It must be RGBA and not Shrunk.
    void beginDrawing();
    void endDrawing();
    static void needDepth();  // for who draws meshes: such a texture has a depth buffer only from then on

    // Loading ahead: readAhead() is fromFile() with all the work that needs no GPU, and may run on another thread. Each
    // sendAhead() then uploads a part, and returns true once everything is uploaded.
    static Picture* readAhead(const std::string& name);
    bool sendAhead() const;

    // One from a file may give its memory back: it reads the file again when it is next drawn, unless
    // it was given a fresh copy's pixels before.
    void release();
    bool onGpu() const { return sent; }
    bool released() const { return !onGpu() && pixels.empty() && !packed && !file.empty(); }
    std::size_t memory() const;  // bytes, here and on the GPU
    void restore(Picture& copy) const;
    mutable bool wanted = false;   // set by each drawing; Pictures releases textures that go unused
    bool mayBeLate = false;        // the interface doesn't wait for it, but leaves it out while it isn't on the GPU
    mutable bool missed = false;   // a frame has left it out
    mutable bool awaited = false;  // so has the first frame of a page, which waits for it

    void bind(int unit) const;  // for the engine's own drawing

private:
    Picture(int width, int height, Format format, int use);  // without pixels
    int bytes() const { return kind == RGBA ? 4 : 2; }
    int levels() const;
    void readAgain() const;
    void makeSmaller() const;
    void upload() const;
    void makeTexture() const;
    void send(std::size_t most) const;
    void sendRows(int level, int firstRow, int rows, std::uint8_t* from) const;
    void sendPacked(int level, int firstRow, int rows) const;
    void dropPixels() const;
    void put(int x, int y, int width, int height, const std::uint8_t* pixels) const;
    struct Part {
        int x, y, width, height;
        std::vector<std::uint8_t> pixels;
    };
    static unsigned newEdition();
    int wide, high, use;
    Format kind;
    unsigned shown = newEdition();
    mutable Patches known;
    std::string file;                          // where it came from, if from one
    mutable std::vector<std::uint8_t> pixels;  // gone once drawn. Of Shrunk ones all sizes
    mutable TextureFile* packed = nullptr;     // in place of pixels
    mutable std::vector<Part> written;         // before there was a texture
    mutable std::vector<std::uint8_t> room;    // kept for the driver, from readAhead() until it makes the texture
    mutable unsigned texture = 0;
    unsigned canvas = 0, depth = 0;  // for beginDrawing
    static Picture* drawnInto;
    mutable bool blueFirst = false;          // the order of the texture's bytes
    mutable bool sent = false;               // all of it
    mutable int sentLevel = 0, sentRow = 0;  // of a new texture: how far it is sent
};
