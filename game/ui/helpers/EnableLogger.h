#pragma once
#include "engine/scene/Component.h"

// A debugging aid: logs an error line whenever its node is shown or hidden.
class EnableLogger : public Component {
public:
    void enabled() override;
    void disabled() override;
    static void describe(Description<EnableLogger>& d);
};
