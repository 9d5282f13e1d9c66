#include "engine/draw/DrawList.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/draw/Sky.h"
#include "engine/scene/Description.h"

template <class T> static void putInForce(const T*& now, const T& other) {
    if (!now || other.order >= now->order)
        now = &other;
}
void Light::draw(DrawList& list) { putInForce(list.light, *this); }
void Haze::draw(DrawList& list) { putInForce(list.haze, *this); }
void Sky::draw(DrawList& list) { putInForce(list.sky, *this); }

void Light::describe(Description<Light>& d) { FIELDS(d, order, towards, sun, above, below, rim, gloss); }
void Haze::describe(Description<Haze>& d) { FIELDS(d, order, start, end, colour); }
void Sky::describe(Description<Sky>& d) { FIELDS(d, order, horizon, top, height); }
