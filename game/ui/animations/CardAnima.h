#pragma once
#include "game/ui/animations/NimRotateAnima.h"

// Turns a card over and tells half-way (1), where the card stands on its edge for one step: the moment
// to show its other face. 2: it had to be brought back to the full angle.
class CardAnima : public NimRotateAnima {
public:
    Listeners<int> mHalfEvent;
    template <class T> void SetHalfEvent(T* target, void (T::*evt)(int)) {  // in place of all other listeners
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
