#pragma once
#include "engine/data/Xml.h"
#include "engine/scene/Type.h"

// Fills one record after another from the elements of a document. The first thing that can't be read
// ends it, and `error` names it with its line.
class RecordXml {
public:
    explicit RecordXml(const Xml& xml) : xml(xml) {}
    bool record(pugi::xml_node element, void* into, const Type& type);
    bool value(pugi::xml_node element, void* into, const Kind& kind);
    std::string error;

    static std::string nameOf(const Type& type);                                // of its elements: without namespaces
    static std::string textOfFirstField(const void* record, const Type& type);  // which names a row to people
private:
    const Xml& xml;
};
