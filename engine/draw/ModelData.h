#pragma once
#include "engine/draw/Clip.h"
#include <memory>
#include <string_view>

class Mesh;

// A transform within a model as a 3 x 4 matrix, the form in which the shader takes bones.
struct Rows {
    float row[3][4] = {{1, 0, 0, 0}, {0, 1, 0, 0}, {0, 0, 1, 0}};
    static Rows of(const JointPose& pose);
    friend Rows operator*(const Rows& outer, const Rows& inner);
    Vec3 point(Vec3 v) const;
    Placement placement() const;
};

// What a model file holds, in the world's units and axes. Only its meshes come and go once it is loaded.
struct ModelData {
    struct Joint {
        std::string name;
        int parent;  // stands before it; -1: none
        JointPose rest;
    };
    struct Part {
        std::string name;
        std::unique_ptr<Mesh> mesh;  // null while the model is released
        int joint;                   // that it hangs on; ignored when it is skinned
        bool skinned = false;
        bool outline = true;
        bool glow = false;        // shines by itself: takes no light
        bool seeThrough = false;  // at some of its corners
    };
    struct Bone {
        int joint;
        Rows toJoint;  // from the model at rest into the joint's own axes
    };

    std::vector<Joint> joints;
    std::vector<Bone> bones;  // of the skinned parts
    std::vector<Part> parts;
    std::vector<Clip> clips;  // in stored order
    Vec3 low, high;           // the corners of its box at rest

    ModelData();
    ~ModelData();
    ModelData(ModelData&&);
    ModelData& operator=(ModelData&&);
    int joint(std::string_view name) const;  // -1: none
    int part(std::string_view name) const;

    // Where each joint stands within the model.
    void place(const JointPose* pose, Rows* placed) const;
    void findBox();

    void releaseMeshes();
    bool released() const { return !parts.empty() && !parts.front().mesh; }
    // From a second reading of its file. If that has other parts by now, each part becomes a plain box.
    void takeMeshes(ModelData again);

    static ModelData standIn(float size);  // a plain box, for what is missing
};
