#pragma once
#include "engine/draw/Clip.h"
#include <memory>

class Mesh;

// What a model file holds, in the world's units and axes. Never changes once it is loaded.
struct ModelData {
    // Rows of a place within the model: 3 × 4 numbers, the last of each row is the origin's.
    struct Matrix { float row[3][4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}}; };
    struct Joint {
        std::string name;
        int parent;                    // stands before it; -1: none
        JointPose rest;
    };
    struct Part {
        std::string name;
        std::shared_ptr<Mesh> mesh;    // a file's parts of more than 65536 corners are several of one name
        int joint;                     // that it hangs on, unless it is skinned
        bool skinned, outline;
    };

    std::vector<Joint> joints;
    std::vector<int> bones;            // joints that the skinned parts follow
    std::vector<Matrix> toBone;        // for each bone: from the model at rest into the joint's own axes
    std::vector<Part> parts;
    std::vector<Clip> clips;           // in stored order
    Vec3 low, high;                    // the corners of its box at rest

    int joint(std::string_view name) const;            // -1: none
    int part(std::string_view name) const;

    // Reads a binary glTF 2.0 file. The x axis is mirrored, a metre becomes `unitsPerMetre`.
    // Throws std::runtime_error with a sentence about what is damaged.
    static ModelData read(std::string_view bytes, float unitsPerMetre);
    static ModelData standIn(float unitsPerMetre);     // a plain box, for what is missing
};
