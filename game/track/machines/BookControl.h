#pragma once
#include "engine/scene/Component.h"

// Can't be hidden for good: it is back whenever its parent is shown.
class BookControl : public Component {
public:
    void disabled() override { node().setActive(true); }
    static void describe(Description<BookControl>& d);
};
