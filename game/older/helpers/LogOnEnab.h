#pragma once
#include "engine/scene/Component.h"

// For developers: logs each showing of its node.
class LogOnEnab : public Component {
public:
    void enabled() override;
    static void describe(Description<LogOnEnab>& d);
};
