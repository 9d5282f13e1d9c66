/*
 * Describes the component through plain(); the other four methods have empty bodies and change
 * nothing.
 */
#include "game/track/AirCross.h"
#include "engine/scene/Description.h"

void AirCross::SetStartPosition(Point) {}
void AirCross::SetTime(float) {}
void AirCross::SetAttribute(float, float, float, Vec3, Vec3) {}
void AirCross::Logic(float) {}
void AirCross::describe(Description<AirCross>& d) { d.plain(); }
