#pragma once
class Node;

// Shows or hides one part of a screen. A part with a NimAnimation plays its intro or outro, unless it is on its way
// there already. One without, and any part when `force` is set, is switched at once.
void showPart(Node& part, bool visible, bool force = false);
