#include "engine/draw/DrawList.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/draw/Sky.h"
#include "engine/scene/Description.h"

template <class T> static void putInForce(const T*& now, const T& other) {
    if (!now || other.order >= now->order) now = &other;
}
void Light::draw(DrawList& list) { putInForce(list.light, *this); }
void Haze::draw(DrawList& list) { putInForce(list.haze, *this); }
void Sky::draw(DrawList& list) { putInForce(list.sky, *this); }

void Light::describe(Description<Light>& d) {
    d.field("order", &Light::order).field("towards", &Light::towards).field("sun", &Light::sun)
        .field("above", &Light::above).field("below", &Light::below).field("rim", &Light::rim).field("gloss", &Light::gloss);
}
void Haze::describe(Description<Haze>& d) {
    d.field("order", &Haze::order).field("start", &Haze::start).field("end", &Haze::end).field("colour", &Haze::colour);
}
void Sky::describe(Description<Sky>& d) {
    d.field("order", &Sky::order).field("horizon", &Sky::horizon).field("top", &Sky::top).field("height", &Sky::height);
}
