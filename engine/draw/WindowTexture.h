#pragma once

// A texture that holds its pixels as a window does, in the same format and with the top row first. Software drivers then copy
// between the two by a mere copy of memory.
unsigned newWindowTexture(int width, int height);
// Binds this framebuffer, which from now on belongs to such a texture.
void bindToWindowTexture(unsigned framebuffer, unsigned texture);
