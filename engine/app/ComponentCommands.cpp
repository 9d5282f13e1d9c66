#include "engine/app/ComponentCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Type.h"
#include <memory>

static constexpr int DEEPEST = 4;  // a record may hold a list of its own kind

static Json listOf(const std::vector<std::string>& names) {
    Json list = Json::list();
    for (const std::string& name : names)
        list.add(name);
    return list;
}

static Json fieldsOf(const Type& type, void* object, int depth);

// What a field takes and the value that it has without being written. `field` belongs to an object made only to be asked.
static Json describe(const Kind& kind, void* field, int depth) {
    Json told = Json::object().with("takes", kind.what);
    if (kind.write) {
        std::string text;
        kind.write(field, text);
        told.set("default", text);
    }
    if (kind.shape == Kind::Reference && kind.type)
        told.set("of", (*kind.type)->name);
    if (kind.shape == Kind::Record && depth < DEEPEST)
        told.set("fields", fieldsOf(**kind.type, field, depth + 1));
    if (kind.shape == Kind::List)
        told.set("each", describe(*kind.element, kind.append(field), depth));
    return told;
}
static Json fieldsOf(const Type& type, void* object, int depth) {
    Json fields = Json::object();
    for (const Type::Field& field : type.fields)
        if (!field.child)
            fields.set(field.name, describe(*field.kind, static_cast<char*>(object) + field.offset, depth));
    return fields;
}

static Json component(const std::string& name) {
    const Type* type = Type::named(name);
    require(type, "no component is called %s", name.c_str());
    const std::unique_ptr<Component> fresh(type->make());
    Json children = Json::list(), operations = Json::list(), derived = Json::list();
    for (const Type::Field& field : type->fields)
        if (field.child)
            children.add(field.name);
    for (const Type::Named& operation : type->operations)
        operations.add(operation.name);
    for (const Type* other : Type::all())
        if (other != type && other->make && other->is(type))
            derived.add(other->name);
    return Json::object()
        .with("component", name)
        .with("fields", fieldsOf(*type, fresh.get(), 0))
        .with("children", children)
        .with("operations", operations)
        .with("derived", derived)
        .with("usedBy", listOf(Templates::current().usersOf(name)));
}
static Json components() {
    std::vector<std::string> names;
    for (const Type* type : Type::all())
        if (type->make)
            names.push_back(type->name);
    return Json::object().with("components", listOf(names));
}

void addComponentCommands(Driver& driver) {
    driver.add("components [NAME]",
               "all components; or of one its fields, children and operations, the classes derived from it, and the templates that use it",
               [](const Driver::Arguments& given) { return given.count() ? component(given.text(0)) : components(); });
}
