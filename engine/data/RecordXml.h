#pragma once
#include "engine/data/Xml.h"
#include "engine/scene/Type.h"

// Fills records from the elements of a document. Reading stops at the first error, which `error` names with its line.
class RecordXml {
public:
    explicit RecordXml(const Xml& xml) : xml(xml) {}
    bool record(pugi::xml_node element, void* into, const Type& type);
    bool value(pugi::xml_node element, void* into, const Kind& kind);
    std::string error;

    static std::string nameOf(const Type& type);                                // of its elements: the class without its namespaces
    static std::string textOfFirstField(const void* record, const Type& type);  // identifies a row in log lines
private:
    const Xml& xml;
};
