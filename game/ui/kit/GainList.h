#pragma once
#include "engine/scene/Component.h"

// What the next step brings, a row for each value: icon, name, the value now and the value then (screens/kit/gain_list).
class GainList : public Component {
public:
    struct Gain {
        const char *picture, *what;
        std::string now, next;  // empty: it isn't owned yet; nothing follows
    };
    void show(const std::vector<Gain>& gains);
    void flash();  // the values have changed

    static void describe(Description<GainList>& d);
};
