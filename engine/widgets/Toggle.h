#pragma once
#include "engine/widgets/Button.h"

// A switch: a click turns it over. `changed` is called at each change, by a finger and by code.
// Its picture says how it stands, and so does the node `mark`, which is shown while it is on.
class Toggle : public Button {
public:
    std::string onPicture = "check_on", offPicture = "check_off";
    Ref<Node> mark;
    Handlers changed;  // an operation may take the Toggle&

    bool value() const { return state; }
    void setValue(bool value);
    void created() override;
    void click() override;
    static void describe(Description<Toggle>& d);

private:
    void showValue();
    bool state = false;
};
