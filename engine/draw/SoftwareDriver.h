#pragma once

// Whether the current context draws on the processor. What is fast there differs from what is fast on a graphics card.
bool drawsInSoftware();
