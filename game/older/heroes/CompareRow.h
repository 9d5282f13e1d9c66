#pragma once
#include "engine/scene/Component.h"
#include <string>
#include <string_view>

class Label;

// A line of a level-up panel: a value now, and what the next level makes of it.
class CompareRow : public Component {
public:
    void show(const std::string& now, const std::string& next, const std::string& increase = {});
    void show(int now, int next, std::string_view unit = {});  // "300", and "300" "+40"
    void setTitle(std::string_view words);
    static void describe(Description<CompareRow>& d);

private:
    Ref<Label> title, current, ahead, gain;
};
