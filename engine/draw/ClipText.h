#pragma once
#include "engine/draw/Clip.h"

// Reads clips that are written as text, for cameras, widgets and simple parts:
//
//   <clips>
//     <clip name="open" end="hold">
//       <key time="0"   at="0 60 -120" turn="20 0 0" fieldOfView="40"/>         the player's own node
//       <key time="1.5" at="0 37 -59"  turn="18 0 0" fieldOfView="60"/>
//       <node path="lid/gem">                                                   one below it
//         <key time="0.5" scale="0" alpha="0"/>
//         <key time="0.8" scale="1" alpha="1" way="back"/>
//       </node>
//     </clip>
//   </clips>
//
// A key gives any of `at`, `turn`, `scale`, and fields of the node's components by the names that templates
// use, "Sprite.fill" where several have one. What a key leaves out runs through.
// `way` is how a key is reached: smooth (in one curve through all keys, at rest where it turns round),
// straight, in (from rest), out (into rest), back (a little beyond, then back), jump (at once).
// A clip lasts until its last key, or `seconds`. `end`: once, loop, hold.
//
// A mistake is a line in the log with file and line; the rest is used.
std::vector<Clip> readClipText(std::string text, const std::string& file);
