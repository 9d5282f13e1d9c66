#pragma once
#include "game/ui/animations/NimRotateAnima.h"

// Turns a card over. It calls its listener with 1 when the card is edge-on, which is the moment to show its other face,
// and with 2 if it has to be set back to its final angle.
class CardAnima : public NimRotateAnima {
public:
    Listeners<int> mHalfEvent;
    template <class T> void SetHalfEvent(T* target, void (T::*evt)(int)) {  // replaces all other listeners
        mHalfEvent = {};
        mHalfEvent.add(target, evt);
    }
    static void describe(Description<CardAnima>& d);

protected:
    void onAnimaStart() override;
    void onUpdate(float dt) override;

private:
    bool half = false;
};
