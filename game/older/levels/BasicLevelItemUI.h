#pragma once
#include "engine/scene/Component.h"

class NimSlideAnima2;

// An entry of a list of levels or chapters, which can slide in and out sideways.
class BasicLevelItemUI : public Component {
public:
    Ref<NimSlideAnima2> anima;  // null: it doesn't slide

    void BindLevel(int id);
    virtual void Refresh() {}
    bool ShowAnima(bool show, float delay, bool slideToLeft, bool force);  // false: it comes in, but not from the right
    static void describe(Description<BasicLevelItemUI>& d);

protected:
    int levelId = 0;  // the chapter's, where the item is one
};
