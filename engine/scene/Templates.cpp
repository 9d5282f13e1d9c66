#include "engine/scene/Templates.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/scene/Loader.h"
#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>

Templates::Templates(std::string folder) : folder(std::move(folder)) {}
Templates::~Templates() {
    for (File* file : files)
        delete file;
}

void Templates::report(std::string error) {
    logWarning("{}", error);
    errors.push_back(std::move(error));
}

void Templates::load(std::string_view name, std::string_view text) {
    File* file = new File;
    file->name = name;
    file->good = file->xml.read(std::string(text));
    if (!file->good)
        report(file->name + ".xml:" + file->xml.error);
    files.insert(files.begin(), file);  // it takes the place of an earlier one of that name, whose copies may still be in use
}
const Templates::File* Templates::file(std::string_view name) {
    for (File* file : files)
        if (file->name == name)
            return file->good ? file : nullptr;
    std::ifstream stream(folder + "/" + std::string(name) + ".xml", std::ios::binary);
    if (!stream)
        return nullptr;
    load(name, std::string(std::istreambuf_iterator<char>(stream), {}));
    return file(name);
}
bool Templates::has(std::string_view name) { return file(name) != nullptr; }

std::string Templates::screenNamed(std::string_view name) {
    const std::string ending = "/" + std::string(name);
    if (has("screens" + ending))
        return "screens" + ending;
    if (screens.empty()) {
        screens = names();
        std::erase_if(screens,
                      [](const std::string& path) { return !path.starts_with("screens/") || std::count(path.begin(), path.end(), '/') != 2; });
    }
    for (const std::string& path : screens)
        if (path.ends_with(ending) && has(path))
            return path;
    return "";
}

void Templates::File::eachElement(const std::function<void(pugi::xml_node)>& visit) const {
    struct Walker : pugi::xml_tree_walker {
        const std::function<void(pugi::xml_node)>& visit;
        explicit Walker(const std::function<void(pugi::xml_node)>& visit) : visit(visit) {}
        bool for_each(pugi::xml_node& element) override {
            visit(element);
            return true;
        }
    } walker(visit);
    const_cast<pugi::xml_document&>(xml.document).traverse(walker);
}

void Templates::collectModels(std::string_view name, std::vector<std::string>& into, std::vector<std::string>& seen) {
    auto addOnce = [](std::vector<std::string>& list, std::string_view text) {
        if (text.empty() || std::find(list.begin(), list.end(), text) != list.end())
            return false;
        list.emplace_back(text);
        return true;
    };
    const File* source = addOnce(seen, name) ? file(name) : nullptr;
    if (!source)
        return;
    source->eachElement([&](pugi::xml_node element) {
        addOnce(into, element.attribute("model").value());
        if (std::string_view(element.name()) == "use")
            collectModels(element.attribute("template").value(), into, seen);
    });
}
std::vector<std::string> Templates::modelsOf(std::string_view name) {
    std::vector<std::string> models, seen;
    collectModels(name, models, seen);
    return models;
}

std::vector<std::string> Templates::usersOf(std::string_view component) {
    std::vector<std::string> users;
    for (const std::string& name : names())
        if (const File* source = file(name)) {
            bool uses = false;
            source->eachElement([&](pugi::xml_node element) { uses = uses || element.name() == component; });
            if (uses)
                users.push_back(name);
        }
    return users;
}

std::vector<std::string> Templates::names() const {
    std::vector<std::string> found;
    for (const char* part : {"screens", "world"})
        if (std::error_code none; std::filesystem::is_directory(folder + "/" + part, none))
            for (const auto& entry : std::filesystem::recursive_directory_iterator(folder + "/" + part))
                if (entry.path().extension() == ".xml")
                    found.push_back(entry.path().lexically_relative(folder).replace_extension().string());
    std::sort(found.begin(), found.end());
    return found;
}

Ref<Node> Templates::copy(std::string_view name, Node& parent, bool active) {
    const File* source = file(name);
    if (!source)
        return nullptr;
    Loader loader(*this, *source);
    return place(loader, loader.build(source->xml.document.document_element()), parent, active);
}
Ref<Node> Templates::copy(const Node& made, Node& parent, bool active) {
    require(made.origin.file, "a node that came from a template");
    Loader loader(*this, *static_cast<const File*>(made.origin.file));
    return place(loader, loader.build(pugi::xml_node(static_cast<pugi::xml_node_struct*>(made.origin.element))), parent, active);
}
Ref<Node> Templates::place(Loader& loader, Node* node, Node& parent, bool active) {
    if (!node)
        return nullptr;
    loader.fill();
    if (!active)
        node->switchedOn = false;
    node->setParent(parent);
    return node;
}
