#pragma once

// Whether the current context draws on the processor. What is fast there differs from what is fast on a graphics card.
bool drawsInSoftware();
// Lets a driver that will draw on more than two processor cores prepare a frame beside the game. Call it before the first context.
void letDriverUseThread();
// Whether the current one can fill pixels of one part of a frame while the next part is prepared. It begins with each glFlush().
bool drawsAhead();
// Gives each of the driver's threads a core of its own where there are only two, and answers whether it did.
// The context must exist.
bool spreadDriverThreads();
