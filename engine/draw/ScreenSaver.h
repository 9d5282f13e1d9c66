#pragma once

// Whether the display may go dark and lock while nobody touches anything. It may not once a Window is open.
void allowScreenSaver(bool allowed);
