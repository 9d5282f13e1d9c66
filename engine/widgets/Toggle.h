#pragma once
#include "engine/widgets/Button.h"

// A check box: a click flips it. `changed` is called at each change, whether by touch or by code. Its sprite shows the
// state, and the node `mark` is shown while it is on.
class Toggle : public Button {
public:
    std::string onPicture = "check_on", offPicture = "check_off";
    Ref<Node> mark;
    Handlers changed;  // a handler may take the Toggle&

    bool value() const { return state; }
    void setValue(bool value);
    void created() override;
    void click() override;
    static void describe(Description<Toggle>& d);

private:
    void showValue();
    bool state = false;
};
