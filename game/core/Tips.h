#pragma once
#include "engine/base/Current.h"
#include <string>

// Short messages that rules below the screens show to the player. The panel manager supplies it;
// without one a tip goes to the log.
class Tips : public Current<Tips> {
public:
    static void show(std::string_view text);

protected:
    ~Tips() = default;
    virtual void showAlertTip(const std::string& text) = 0;
};
