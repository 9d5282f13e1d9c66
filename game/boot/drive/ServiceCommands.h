#pragma once
class Driver;

// What a tester asks of the publisher's services: "service showKefu", "service showWebPage reward", "code HERO666",
// and of adverts: "advert -3" plays a video at that position for 10 diamonds and answers whether one may be offered there.
void addServiceCommands(Driver& driver);
