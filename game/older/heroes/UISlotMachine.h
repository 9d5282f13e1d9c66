#pragma once
#include "engine/scene/Component.h"
#include <string>
#include <string_view>

class Sprite;

// One reel of three skill icons. It speeds up, slows down and hides its parent when it stands.
class UISlotMachine : public Component {
public:
    static inline Ref<UISlotMachine> self;
    void setEnable(bool runs) { Enabel = runs; }
    void Reset();                                                     // shows it, at rest and ready to speed up
    void setTargetName(std::string_view name) { targetName = name; }  // the icon on which it stops
    void setMiddleName(std::string_view name);                        // the icon from which it starts
    bool spins() const { return Enabel; }

    void created() override { self = this; }
    void interfaceStep(float dt) override;
    static void describe(Description<UISlotMachine>& d);

private:
    float MaxSpeed = 30, BasicspeedDown_Ay = 1, BasicspeedUp_Ay = 0.5f;  // the latter two: gained and lost in each step
    float iconGap = 116, cur_Speed = 0;
    bool Enabel = false, isbackturn = false;
    std::string targetName;
    Ref<Sprite> icon0, icon1, icon2;
};
