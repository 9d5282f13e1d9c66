#pragma once

struct _XDisplay* xDisplay();  // of the current window; null unless it belongs to an X server
// Xlib then calls this after each of its functions for that display, on the thread that has called them.
void callAfterXlib(int (*function)(_XDisplay*));
