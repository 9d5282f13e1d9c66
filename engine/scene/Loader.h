#pragma once
#include "engine/data/Xml.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Type.h"
#include <functional>
#include <memory>

struct Templates::File {
    std::string name;
    Xml xml;
    bool good = false;
    void eachElement(const std::function<void(pugi::xml_node)>& visit) const;
};

// Instantiates a template in two passes: first every node and component, then their fields, so that a reference may point
// forward. A path is resolved within the file in which it is written.
class Loader {
public:
    // A template that another one uses counts its nodes with the user's.
    Loader(Templates& templates, const Templates::File& file, const Loader* user = nullptr)
        : templates(templates), file(file), depth(user ? user->depth + 1 : 0), nodes(user ? user->nodes : ownNodes) {}
    Node* build(pugi::xml_node element);
    void fill();

private:
    struct Part {
        pugi::xml_node element;
        Component* component;
    };
    struct Named {
        pugi::xml_node element;
        Node* node;
    };
    struct Use {
        pugi::xml_node element;
        std::unique_ptr<Loader> loader;
        Node* node;
    };

    void error(pugi::xml_node element, const std::string& what);

    bool hasRoom(pugi::xml_node element);
    Node* makeNode(pugi::xml_node element);
    Node* makeUse(pugi::xml_node element);
    void makeInside(pugi::xml_node element, Node& node);
    Component* makeComponent(pugi::xml_node element, std::string_view className, Node& node);
    bool nodeAttribute(pugi::xml_node element, pugi::xml_attribute attribute, Node& node);
    void nodeAttributes(pugi::xml_node element, Node& node);

    void fillComponent(const Part& part);
    void applyStyles(pugi::xml_node element, void* object, const Type& type, Node& own);
    void fillAttribute(pugi::xml_node element, const char* name, std::string_view text, void* object, const Type& type, Node& own);
    void fillRecords(pugi::xml_node element, void* object, const Type& type, Node& own);
    void readValue(pugi::xml_node element, std::string_view text, const char* name, void* field, const Kind& kind, Node& own);
    void addHandler(pugi::xml_node element, std::string_view text, Handlers& handlers, Node& own);
    void findChild(const Part& part, const Type::Field& field);
    void applySet(pugi::xml_node set, Node& used);
    Component* ownerOfField(pugi::xml_node set, std::string_view name, Node& node);
    Node* follow(std::string_view path, Node& own);

    Templates& templates;
    const Templates::File& file;
    const int depth;
    int ownNodes = 0, &nodes;
    Node* root = nullptr;
    std::vector<Named> named;
    std::vector<Part> parts;
    std::vector<Use> uses;
};
