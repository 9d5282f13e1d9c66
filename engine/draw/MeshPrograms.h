#pragma once
#include "engine/draw/DrawList.h"

class Program;

// The programs that draw meshes: one source, with and without bones, picture, as an outline and as many copies.
// Internal to drawing.
class MeshPrograms {
public:
    enum Switch { Skin = 1, Pictured = 2, Hull = 4, Copies = 8 };
    MeshPrograms();
    ~MeshPrograms();
    MeshPrograms(const MeshPrograms&) = delete;

    void begin(const DrawList& list, const Light& light, const Haze* haze);  // once for each camera
    void use(int switches);
    void leave() { now = nullptr; }  // another program was used
    void set(const DrawItem& item, Vec3 eyeToPlace, float outline, float alpha);

private:
    static constexpr int FRAME = 11, ITEM = 7;  // fours in the arrays of the source; the last of frame is the haze's colour
    struct Variant {
        Program* program = nullptr;
        int frame = 0, item = 0, bones = 0, haze = 0;
        unsigned told = 0;
    };
    Variant variants[16];
    Variant* now = nullptr;
    unsigned turn = 0;  // of begin(): a program is told of it when next used
    float frame[FRAME * 4];
};
