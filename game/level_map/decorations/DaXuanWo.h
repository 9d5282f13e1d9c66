#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
class Widget;

// A vortex that swells until it hides what lies behind it, calls back, fades half as fast and is gone.
class DaXuanWo : public Component {
public:
    float constTime = 1;  // seconds in which it swells
    CallBack_Void_B callBack;
    bool isFirstIn = false;  // the callback's argument

    void ShowTween();
    void DestroySelf() { node().destroy(); }
    void created() override { show(0); }
    void disabled() override;
    static void describe(Description<DaXuanWo>& d);

private:
    Routine showIn();
    Routine showOut();
    void show(float amount);
    Ref<Widget> xuanzhuan;  // the spiral
    float strength = 0;     // 0 to 1
};
