#pragma once

// If the current window belongs to an X server, Xlib calls this after each of its functions, on the thread that has called them.
void callAfterXlib(int (*function)(struct _XDisplay*));
