#include "engine/data/Table.h"
#include "engine/scene/Type.h"
#include "engine/data/Xml.h"
#include <fstream>
#include <iterator>

std::string AnyTable::folder;
std::vector<std::string> AnyTable::errors;

void AnyTable::reload() {
    loaded = true;
    const std::string file = "tables/" + std::string(name) + ".xml";
    std::ifstream stream(folder + "/" + file, std::ios::binary);
    if (stream)
        read(std::string(std::istreambuf_iterator<char>(stream), {}), file);
}

bool AnyTable::read(const std::string& text, const std::string& file) {
    loaded = true;
    Xml xml;
    if (!xml.read(text)) {
        errors.push_back(file + ":" + xml.error);
        return false;
    }
    const std::size_t before = errors.size();
    for (pugi::xml_node row : xml.document.document_element().children()) {
        void* record = append();
        for (pugi::xml_node value : row.children())
            if (const Type::Field* field = type->field(value.name()); field && field->kind->shape == Kind::Value)
                if (!field->kind->read(static_cast<char*>(record) + field->offset, value.child_value()))
                    errors.push_back(file + ":" + std::to_string(xml.line(value)) + ": " + value.name() + " should be " + field->kind->what);
    }
    take(errors.size() == before);
    return errors.size() == before;
}
