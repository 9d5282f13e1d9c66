#include "engine/data/Records.h"
#include "engine/base/Logging.h"
#include "engine/data/RecordXml.h"

std::string RecordXml::nameOf(const Type& type) {
    const std::size_t colon = type.name.rfind(':');
    return colon == type.name.npos ? type.name : type.name.substr(colon + 1);
}
std::string RecordXml::textOfFirstField(const void* record, const Type& type) {
    std::string text;
    if (!type.fields.empty() && type.fields[0].kind->write)
        type.fields[0].kind->write(static_cast<const char*>(record) + type.fields[0].offset, text);
    return text;
}

// --- Reading ---

// The text of an element. A vector is written as several elements, whose texts are joined by blanks.
static std::string textIn(pugi::xml_node element) {
    std::string text;
    for (pugi::xml_node inside : element.children()) {
        if (inside.type() == pugi::node_element)
            (text.empty() ? text : text += ' ') += inside.child_value();
        else
            text += inside.value();
    }
    return text;
}

bool RecordXml::value(pugi::xml_node element, void* into, const Kind& kind) {
    if (kind.shape == Kind::Record)
        return record(element, kind.append ? kind.append(into) : into, **kind.type);
    if (kind.shape == Kind::List) {
        kind.clear(into);
        const std::string wanted = kind.element->shape == Kind::Record ? nameOf(**kind.element->type) : "";
        for (pugi::xml_node entry : element.children())
            if (entry.type() == pugi::node_element && (wanted.empty() || wanted == entry.name()))
                if (!value(entry, kind.append(into), *kind.element))
                    return false;
        return true;
    }
    if (kind.shape != Kind::Value)
        return true;
    const std::string text = textIn(element);
    if (&kind == &kindOf(static_cast<const std::string*>(nullptr)))
        return kind.read(into, text);
    std::string_view word = trimmed(text);
    if (&kind == &kindOf(static_cast<const bool*>(nullptr)) && (word == "1" || word == "0"))
        word = word == "1" ? "true" : "false";
    if (word.empty() || kind.read(into, word))  // an empty element is one that is missing
        return true;
    error = textOf("{}: {} should be {}, not \"{}\"", xml.line(element), element.name(), kind.what, word.substr(0, 40));
    return false;
}

bool RecordXml::record(pugi::xml_node element, void* into, const Type& type) {
    for (pugi::xml_node inside : element.children()) {
        if (inside.type() != pugi::node_element)
            continue;
        const Type::Field* field = type.field(inside.name());
        if (!field)
            logDetail("{} has no field \"{}\"", type.name, inside.name());
        else if (!value(inside, static_cast<char*>(into) + field->offset, *field->kind))
            return false;
    }
    return true;
}

bool readRecord(std::string_view text, void* into, const Kind& kind, std::string& error) {
    Type::finish();
    Xml xml;
    if (!xml.read(std::string(text))) {
        error = xml.error;
        return false;
    }
    const bool list = kind.shape == Kind::List;
    const pugi::xml_node root = xml.document.document_element();
    const std::string wanted = (list ? "ArrayOf" : "") + RecordXml::nameOf(**(list ? kind.element : &kind)->type);
    if (wanted != root.name()) {  // an error page is XML, too
        error = textOf("{}: {} should be {}", xml.line(root), root.name(), wanted);
        return false;
    }
    RecordXml reader(xml);
    const bool good = reader.value(root, into, kind);
    error = reader.error;
    return good;
}

// --- Writing ---

static const char* entryName(const Kind& kind) {
    if (&kind == &kindOf(static_cast<const int*>(nullptr)))
        return "int";
    if (&kind == &kindOf(static_cast<const float*>(nullptr)))
        return "float";
    if (&kind == &kindOf(static_cast<const double*>(nullptr)))
        return "double";
    if (&kind == &kindOf(static_cast<const bool*>(nullptr)))
        return "boolean";
    return "string";
}

// An entry of a list that holds nothing keeps its place in it.
static void markNil(pugi::xml_node entry) {
    pugi::xml_node root = entry.root().first_child();
    if (!root.attribute("xmlns:xsi"))
        root.append_attribute("xmlns:xsi") = "http://www.w3.org/2001/XMLSchema-instance";
    entry.append_attribute("xsi:nil") = "true";
}
static void writeValue(pugi::xml_node element, const void* from, const Kind& kind) {
    if (kind.shape == Kind::Record) {
        for (const Type::Field& field : (*kind.type)->fields) {
            const void* value = static_cast<const char*>(from) + field.offset;
            if (field.kind->shape == Kind::Record && field.kind->at)  // an optional one
                value = field.kind->at(value, 0);
            if (value)
                writeValue(element.append_child(field.name.data()), value, *field.kind);
        }
    } else if (kind.shape == Kind::List) {
        const bool records = kind.element->shape == Kind::Record;
        const std::string name = records ? RecordXml::nameOf(**kind.element->type) : entryName(*kind.element);
        for (std::size_t i = 0; const void* entry = kind.at(from, i); ++i) {
            const pugi::xml_node child = element.append_child(name.c_str());
            writeValue(child, entry, *kind.element);
            if (!records && !child.first_child())
                markNil(child);
        }
    } else if (kind.write) {
        std::string text;
        kind.write(from, text);
        const bool place = &kind == &kindOf(static_cast<const Vec3*>(nullptr)) || &kind == &kindOf(static_cast<const Vec2*>(nullptr));
        if (!place)
            element.text().set(text.c_str());
        else
            for (std::string_view number : Parts(text, ' '))
                element.append_child("float").text().set(std::string(number).c_str());
    }
}

std::string writeRecord(const void* from, const Kind& kind) {
    Type::finish();
    const bool list = kind.shape == Kind::List;
    Xml xml;
    const std::string name = (list ? "ArrayOf" : "") + RecordXml::nameOf(**(list ? kind.element : &kind)->type);
    writeValue(xml.document.append_child(name.c_str()), from, kind);
    return xml.write();
}
