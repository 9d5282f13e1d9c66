#pragma once
#include "engine/scene/Ref.h"

class Label;
class Sprite;
template <class T> class Description;

// The widgets of one tap target.
struct BossHitObject {
    Ref<Sprite> border, bg;
    Ref<Label> label;
    static void describe(Description<BossHitObject>& d);
};
