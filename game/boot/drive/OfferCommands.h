#pragma once
class Driver;

// Adds the command that opens offers which otherwise come by chance, or only when the server asks for them.
void addOfferCommands(Driver& driver);
