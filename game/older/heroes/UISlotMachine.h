#pragma once
#include "engine/scene/Component.h"
#include "game/facade/DataController.h"
#include <string>
#include <string_view>

class Sprite;

// One reel of three skill icons. It speeds up, slows down and hides its parent when it stands.
class UISlotMachine : public Component {
public:
    void spin(std::string_view from, std::string_view target);  // the middle icon before and after
    bool spins() const { return Enabel; }

    void interfaceStep(float dt) override;
    static void describe(Description<UISlotMachine>& d);

private:
    float MaxSpeed = 30, BasicspeedDown_Ay = 1, BasicspeedUp_Ay = 0.5f;  // the latter two: gained and lost in each step
    float iconGap = 116, cur_Speed = 0;
    bool Enabel = false, isbackturn = false;
    std::string targetName;
    Ref<Sprite> icon0, icon1, icon2;
};
