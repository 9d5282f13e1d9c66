#pragma once

class Driver;

// The driver's command `components`: what a layout or world may write.
void addComponentCommands(Driver& driver);
