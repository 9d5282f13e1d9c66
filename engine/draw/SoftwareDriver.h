#pragma once

// Whether the current context draws on the processor. What is fast there differs from what is fast on a graphics card.
bool drawsInSoftware();
// Gives each of the driver's threads a core of its own where there are only two, and answers whether it did.
// The context must exist.
bool spreadDriverThreads();
