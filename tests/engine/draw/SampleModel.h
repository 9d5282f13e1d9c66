#pragma once
#include <string>

// A model file made in code: a figure that looks along z with joints "root" and "handL", a metre to its
// left. Its skinned part "body" is a square a metre wide that faces ahead and hangs on the hand; its part
// "shield", without a rim, lies rigid two metres above the root, and is half as many triangles where it is farthest. The clip "turn" (a second) turns the root
// a quarter to the left; "reach" (two seconds, a loop) moves the hand half a metre further out.
std::string sampleModel();

// Any other one: a glTF description with the numbers to which it refers.
std::string modelFile(std::string description, const std::string& numbers);
