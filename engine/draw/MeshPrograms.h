#pragma once
#include "engine/draw/DrawList.h"

class Program;

// The shader programs for meshes: variants of one source for skinning, textures, outlines and instancing. Internal to
// drawing.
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
    static constexpr int FRAME = 11, ITEM = 7;  // vec4s in the shader's uniform arrays; the last of the frame's is the haze's colour
    struct Variant {
        Program* program = nullptr;
        int frame = 0, item = 0, bones = 0, haze = 0;
        unsigned updated = 0;  // in which turn
    };
    Variant variants[16];
    Variant* now = nullptr;
    unsigned turn = 0;  // counts begin(); a variant gets the new uniforms when it is next used
    float frame[FRAME * 4];
};
