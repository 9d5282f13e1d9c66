#pragma once
class Driver;

// "display WHAT …": asks of the run's display what a run would, so that all of it can be looked at on any road.
void addDisplayCommands(Driver& driver);
