#include "engine/scene/Loader.h"
#include "engine/data/Budget.h"
#include "engine/scene/Layers.h"

static constexpr const char* STYLES = "styles";
static constexpr int DEEPEST_USE = 20;  // templates in templates; more is one that contains itself

static std::string quoted(std::string_view text) { return "\"" + std::string(text) + "\""; }

template <class Work> static void eachWord(std::string_view text, Work work) {
    while (!text.empty()) {
        const std::size_t end = min(text.find(' '), text.size());
        if (end)
            work(text.substr(0, end));
        text.remove_prefix(min(end + 1, text.size()));
    }
}

void Loader::error(pugi::xml_node element, const std::string& what) {
    templates.report(file.name + ".xml:" + std::to_string(file.xml.line(element)) + ": " + what);
}

// --- First pass: nodes and components ---

Node* Loader::build(pugi::xml_node element) {
    root = std::string_view(element.name()) == "use" ? makeUse(element) : makeNode(element);
    return root;
}

// Templates that use each other twice, twenty deep, would be a million nodes.
bool Loader::hasRoom(pugi::xml_node element) {
    if (nodes < Budget::TEMPLATE_NODES)
        return true;
    if (nodes++ == Budget::TEMPLATE_NODES)
        error(element, "more than " + std::to_string(Budget::TEMPLATE_NODES) + " nodes");
    return false;
}

Node* Loader::makeNode(pugi::xml_node element) {
    if (!hasRoom(element))
        return nullptr;
    ++nodes;
    Node* node = new Node;
    node->origin = {&file, element.internal_object()};
    named.push_back({element, node});
    nodeAttributes(element, *node);
    makeInside(element, *node);
    return node;
}

Node* Loader::makeUse(pugi::xml_node element) {
    if (!hasRoom(element))
        return nullptr;
    const char* name = element.attribute("template").value();
    const Templates::File* other = templates.file(name);
    if (!other || depth == DEEPEST_USE) {
        if (other)
            error(element, "template " + quoted(name) + " contains itself");
        else
            error(element, "no template " + quoted(name));
        return nullptr;
    }
    auto loader = std::make_unique<Loader>(templates, *other, this);
    Node* node = loader->build(other->xml.document.document_element());
    if (!node)
        return nullptr;
    node->origin = {&file, element.internal_object()};
    uses.push_back({element, std::move(loader), node});
    named.push_back({element, node});
    nodeAttributes(element, *node);
    makeInside(element, *node);
    return node;
}

void Loader::makeInside(pugi::xml_node element, Node& node) {
    if (pugi::xml_attribute model = element.attribute("model"))  // <node model="props/door"> is short for <Model model="props/door"/>
        if (Component* component = makeComponent(element, "Model", node))
            fillAttribute(element, "model", model.value(), component, *component->type, node);
    for (pugi::xml_node inside : element.children()) {
        if (inside.type() != pugi::node_element)
            continue;
        const std::string_view kind = inside.name();
        if (kind == "node" || kind == "use") {
            if (Node* child = kind == "node" ? makeNode(inside) : makeUse(inside)) {
                child->above = &node;
                node.nodes.push_back(child);
            }
        } else if (kind != "set")
            if (Component* component = makeComponent(inside, kind, node)) {
                component->switchedOn = inside.attribute("on").as_bool(true);
                parts.push_back({inside, component});
            }
    }
}

Component* Loader::makeComponent(pugi::xml_node element, std::string_view className, Node& node) {
    if (const Type* type = Type::named(className))
        return node.add(type);
    error(element, "no component " + quoted(className));
    return nullptr;
}

void Loader::nodeAttributes(pugi::xml_node element, Node& node) {
    for (pugi::xml_attribute attribute : element.attributes()) {
        const std::string_view name = attribute.name();
        if (name != "template" && name != "model" && !nodeAttribute(element, attribute, node))
            error(element, "a node has no " + quoted(name));
    }
}

bool Loader::nodeAttribute(pugi::xml_node element, pugi::xml_attribute attribute, Node& node) {
    const std::string_view name = attribute.name(), text = attribute.value();
    auto numbers = [&] {
        Vec3 read;
        if (!kindOf(&read).read(&read, text))
            error(element, std::string(name) + "=" + quoted(text) + " should be up to three numbers");
        return read;
    };
    if (name == "name")
        node.name = text;
    else if (name == "tag")
        node.tag = text;
    else if (name == "active")
        node.switchedOn = text != "false";
    else if (name == "at")
        node.setLocalPosition(numbers());
    else if (name == "turn")
        node.setLocalDegrees(numbers());
    else if (name == "scale") {
        const Vec3 scale = numbers();
        node.setLocalScale(text.find(' ') == text.npos ? Vec3{scale.x, scale.x, scale.x} : scale);
    } else if (name == "layer") {
        const int layer = Layers::named(text);
        if (layer < 0)
            error(element, "no layer " + quoted(text));
        else
            node.setLayer(layer, false);
    } else
        return false;
    return true;
}

// --- Second pass: fields ---

void Loader::fill() {
    for (Use& use : uses)
        use.loader->fill();
    for (const Part& part : parts)
        fillComponent(part);
    for (Use& use : uses)
        for (pugi::xml_node set : use.element.children("set"))
            applySet(set, *use.node);
}

void Loader::fillComponent(const Part& part) {
    const Type& type = *part.component->type;
    applyStyles(part.element, part.component, type, part.component->node());
    for (pugi::xml_attribute attribute : part.element.attributes())
        if (const std::string_view name = attribute.name(); name != "on" && name != "style")
            fillAttribute(part.element, attribute.name(), attribute.value(), part.component, type, part.component->node());
    fillRecords(part.element, part.component, type, part.component->node());
    for (const Type::Field& field : type.fields)
        if (field.child && !part.element.attribute(field.name.data()))
            findChild(part, field);
}

void Loader::applyStyles(pugi::xml_node element, void* object, const Type& type, Node& own) {
    eachWord(element.attribute("style").value(), [&](std::string_view name) {
        const Templates::File* styles = templates.file(STYLES);
        const pugi::xml_node all = styles ? styles->xml.document.document_element() : pugi::xml_node();
        const pugi::xml_node style = all.find_child_by_attribute("name", std::string(name).c_str());
        if (!style)
            error(element, "no style " + quoted(name));
        for (pugi::xml_attribute attribute : style.attributes())
            if (std::string_view(attribute.name()) != "name")
                fillAttribute(element, attribute.name(), attribute.value(), object, type, own);
    });
}

void Loader::fillAttribute(pugi::xml_node element, const char* name, std::string_view text, void* object, const Type& type, Node& own) {
    const Type::Field* field = type.field(name);
    if (field)
        readValue(element, text, name, static_cast<char*>(object) + field->offset, *field->kind, own);
    else
        error(element, type.name + " has no field " + quoted(name));
}

// Records are child elements called as the field: one for a single record, any number for a list.
void Loader::fillRecords(pugi::xml_node element, void* object, const Type& type, Node& own) {
    for (pugi::xml_node item : element.children()) {
        if (item.type() != pugi::node_element)
            continue;
        const Type::Field* field = type.field(item.name());
        const Kind* kind = field ? field->kind : nullptr;
        const bool list = kind && kind->shape == Kind::List;
        const Kind* record = list ? kind->element : kind;
        if (!record || record->shape != Kind::Record) {
            error(item, type.name + " has no list " + quoted(item.name()));
            continue;
        }
        void* place = static_cast<char*>(object) + field->offset;
        if (list)
            place = kind->append(place);
        applyStyles(item, place, **record->type, own);
        for (pugi::xml_attribute attribute : item.attributes())
            if (std::string_view(attribute.name()) != "style")
                fillAttribute(item, attribute.name(), attribute.value(), place, **record->type, own);
        fillRecords(item, place, **record->type, own);
    }
}

void Loader::readValue(pugi::xml_node element, std::string_view text, const char* name, void* field, const Kind& kind, Node& own) {
    bool good = true;
    if (kind.shape == Kind::Value)
        good = kind.read(field, text);
    else if (kind.shape == Kind::Reference) {
        Node* target = follow(text, own);
        Object* object = target && kind.type ? static_cast<Object*>(target->find(*kind.type)) : target;
        if (!object)
            error(element, std::string(name) + "=" + quoted(text) + " leads to no " + (kind.type ? (*kind.type)->name : "node"));
        else
            kind.refer(field, object);
    } else if (kind.shape == Kind::List && kind.element->shape != Kind::Record) {
        kind.clear(field);  // a <set> replaces the template's lists and handlers, as it replaces any other value
        eachWord(text, [&](std::string_view word) { readValue(element, word, name, kind.append(field), *kind.element, own); });
    } else if (kind.shape == Kind::Calls) {
        Handlers& handlers = *static_cast<Handlers*>(field);
        handlers.clear();
        eachWord(text, [&](std::string_view word) { addHandler(element, word, handlers, own); });
    } else
        good = false;
    if (!good)
        error(element, std::string(name) + "=" + quoted(text) + " should be " + kind.what);
}

Node* Loader::follow(std::string_view path, Node& own) {
    if (path == "." || path == "/")
        return path == "/" ? root : &own;
    return path.starts_with('/') ? root->child(path.substr(1)).get() : own.child(path).get();
}

// A handler may also name an abstract base class, which Type::named() doesn't find.
static const Type* describedClass(std::string_view name) {
    if (const Type* type = Type::named(name))
        return type;
    for (const Type* type : Type::all())
        if (type->name == name)
            return type;
    return nullptr;
}

void Loader::addHandler(pugi::xml_node element, std::string_view text, Handlers& handlers, Node& own) {
    const std::size_t colon = text.find(':'), dot = text.rfind('.');
    const std::size_t start = colon == text.npos ? 0 : colon + 1;
    const std::string_view path = colon == text.npos ? "" : text.substr(0, colon);
    const std::string_view className = dot == text.npos ? "" : text.substr(start, dot - start);
    const Type* type = describedClass(className);
    const Operation* operation = type ? type->operation(text.substr(dot + 1)) : nullptr;
    Node* node = path.empty() ? nullptr : follow(path, own);
    Component* target = node && type ? node->find(type) : nullptr;
    if (operation && (path.empty() || target))
        handlers.add(Handlers::Handler{target, target ? nullptr : type, *operation});
    else
        error(element, "nothing to call: " + quoted(text));
}

static bool isBelow(Node& node, const Node& ancestor) {
    for (Ref<Node> above = node.parent(); above; above = above->parent())
        if (above.get() == &ancestor)
            return true;
    return false;
}

// Finds the child by its name among this file's nodes below the component's own. Nodes inside a used template are found
// only by a path that begins at a node of this file.
void Loader::findChild(const Part& part, const Type::Field& field) {
    const std::size_t slash = field.name.find('/');
    const std::string_view first = field.name.substr(0, slash);
    Node* found = nullptr;
    int count = 0;
    for (const Named& candidate : named)
        if (candidate.node->name == first && isBelow(*candidate.node, part.component->node())) {
            found = candidate.node;
            ++count;
        }
    if (found && slash != field.name.npos)
        found = found->child(field.name.substr(slash + 1)).get();
    const Kind& kind = *field.kind;
    Object* object = found && kind.type ? static_cast<Object*>(found->find(*kind.type)) : found;
    const std::string wanted = part.component->type->name + " needs a child " + quoted(field.name);
    if (count > 1)
        error(part.element, wanted + ", but there are " + std::to_string(count) + " of that name");
    else if (!object)
        error(part.element, wanted + (kind.type ? " with " + (*kind.type)->name : ""));
    else
        kind.refer(reinterpret_cast<char*>(part.component) + field.offset, object);
}

// <set path="labNums" text="0"/>: of the node, or of the one component there that has such a field; else "Label.text"
void Loader::applySet(pugi::xml_node set, Node& used) {
    const std::string_view path = set.attribute("path").value();
    Node* node = path.empty() ? &used : used.child(path).get();
    if (!node) {
        error(set, "no node " + quoted(path) + " in the template");
        return;
    }
    for (pugi::xml_attribute attribute : set.attributes()) {
        const std::string_view name = attribute.name();
        if (name == "path" || nodeAttribute(set, attribute, *node))
            continue;
        if (name == "style") {
            if (Component* label = ownerOfField(set, "outline", *node))
                applyStyles(set, label, *label->type, *node);
        } else if (Component* owner = ownerOfField(set, name, *node))
            fillAttribute(set, attribute.name() + (name.find('.') + 1), attribute.value(), owner, *owner->type, *node);
    }
}

Component* Loader::ownerOfField(pugi::xml_node set, std::string_view name, Node& node) {
    const std::size_t dot = name.find('.');
    const std::string_view className = dot == name.npos ? "" : name.substr(0, dot), field = name.substr(dot + 1);
    Component* owner = nullptr;
    int count = 0;
    for (Component* component : node.parts())
        if (component->type->field(field) && (className.empty() || component->type->name == className)) {
            owner = component;
            ++count;
        }
    if (count == 1)
        return owner;
    error(set, (count ? "several components have " : "no component has ") + quoted(name) + "; say Component.field");
    return nullptr;
}
