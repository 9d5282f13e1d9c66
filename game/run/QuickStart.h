#pragma once
#include "engine/scene/Component.h"

// Lets the chosen hero run as soon as the scene is there, without an opening: for roads on which moves are tried.
class QuickStart : public Component {
public:
    void started() override;
    static void describe(Description<QuickStart>& d);
};
