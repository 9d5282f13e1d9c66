#pragma once
#include "engine/scene/Component.h"
#include <map>
#include <string>

class Label;

// Lets the values that an upgrade changed rise and fade, one after the other and in random order. It owns the labels that
// it is given.
class UtilsDfriftingWord : public Component {
public:
    static inline Ref<UtilsDfriftingWord> self;

    void pushLabel(const std::string& key, Label& label);  // dropped if that key waits already
    void ReMoveAll();                                      // before the words of the next upgrade
    void RemoveAllWords();                                 // those with the keys "0" to "9"

    void created() override { self = this; }
    static void describe(Description<UtilsDfriftingWord>& d);

private:
    void drift(const std::string& key);
    void PositionOver();

    float Drift_time = 2;
    std::map<std::string, Ref<Node>> driftingPool;
    std::string curKey;
};
