#pragma once
#include "engine/draw/ModelData.h"

// Reads binary glTF 2.0 into the world's axes: x is mirrored, so that the left hand stays on the left of
// a viewer who looks along z, and a metre becomes `unitsPerMetre`.
//
// Taken from a file: vertex colours, a skin, named mesh nodes as parts (`extras.outline: false`: without a
// dark outline; `extras.flat: 20`: its last 20 triangles without one; `extras.glow: true`: without light), clips in stored
// order (`extras.loop: true`). All numbers are checked against what the file really holds; a damaged one throws
// std::runtime_error with a sentence.
ModelData readGltf(std::string_view bytes, float unitsPerMetre);

// Whether readGltf() takes it. Asked before a download is stored, as nobody would fetch it again afterwards.
bool isWholeGltf(std::string_view bytes);
