#pragma once
#include "engine/scene/Component.h"

// A figure's blow that reaches ahead.
class FarAttack : public Component {
public:
    bool hasCreated = false;
    static void describe(Description<FarAttack>& d);
};
