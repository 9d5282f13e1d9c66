#pragma once
#include "engine/scene/Component.h"

// One click handler of a button on a downloaded screen, by name.
class NimModuleEventSerializeMonos : public Component {
public:
    Ref<Node> eventObj;  // carries the handler's component
    std::string methodName, monoType;
    static void describe(Description<NimModuleEventSerializeMonos>& d);
};

// A component of downloaded screens. It holds values for the screen's own use, and converts the click handlers of its
// buttons to records and back.
class NimModuleSerializeMonos : public Component {
public:
    std::vector<Ref<Node>> trans, objs;
    std::vector<int> intParams;
    std::vector<float> floatParams;
    std::vector<std::string> strParams;

    void SerializeButtons();
    void DeSerializeButtons();
    static void describe(Description<NimModuleSerializeMonos>& d);
};
