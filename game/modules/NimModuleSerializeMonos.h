#pragma once
#include "engine/scene/Component.h"

// One click handler of a button on a downloaded screen, by name.
class NimModuleEventSerializeMonos : public Component {
public:
    Ref<Node> eventObj;  // carries the handler's component
    std::string methodName, monoType;
    static void describe(Description<NimModuleEventSerializeMonos>& d);
};

// Stands on a downloaded screen. It holds values for that screen's own use, and turns the click handlers of the
// buttons below it into records and back.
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
