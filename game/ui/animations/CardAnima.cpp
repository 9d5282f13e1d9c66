#include "game/ui/animations/CardAnima.h"
#include "engine/scene/Description.h"

void CardAnima::onAnimaStart() {
    NimRotateAnima::onAnimaStart();
    half = false;
}
void CardAnima::onUpdate(float dt) {
    mCurSpeed += accelerate * dt;
    mCurAngle += mCurSpeed * dt;
    const float turned = max(mCurAngle, -mCurAngle);
    if (turned > rotateAngle) {
        mCurAngle = rotateAngle;
        if (half)
            mHalfEvent.call(2);
    }
    if (!half && turned >= rotateAngle / 2) {
        half = true;
        mCurAngle = rotateAngle / 2;
        mHalfEvent.call(1);
    }
    moved().turnTo(Turn::degrees(direct * mCurAngle));
    if (mCurAngle >= rotateAngle)
        stop();
}

void CardAnima::describe(Description<CardAnima>& d) { d.plain(); }
