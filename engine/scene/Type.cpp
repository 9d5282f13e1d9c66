#include "engine/scene/Type.h"
#include <algorithm>
#include <charconv>
#include <cstdlib>
#include <cxxabi.h>

static std::vector<Type*>& types() {
    static auto* list = new std::vector<Type*>;
    return *list;
}
const std::vector<Type*>& Type::all() { return types(); }

// "static Type* Description<T>::enlist() [with T = GamePauseUI]"
static std::string nameIn(std::string_view signature) {
    signature.remove_prefix(signature.find("T = ") + 4);
    return std::string(signature.substr(0, signature.find_first_of(";]")));
}

Type* AnyDescription::enlist(const Class& c) {
    types().push_back(new Type{nameIn(c.signature), c.info, c.make, c.describe, c.callbacks, nullptr, {}, {}});
    return types().back();
}

// The nearest described base class, from what the compiler notes for dynamic_cast (same on every gcc and clang).
static const Type* baseOf(const std::type_info* info) {
    while (info) {
        if (auto* single = dynamic_cast<const abi::__si_class_type_info*>(info))
            info = single->__base_type;
        else if (auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(info))
            info = several->__base_info[0].__base_type;
        else
            return nullptr;
        for (const Type* type : types())
            if (*type->info == *info)
                return type;
    }
    return nullptr;
}

static std::vector<std::string> mistakes;

std::vector<std::string> Type::finish() {
    static bool done = false;
    if (done)
        return mistakes;
    done = true;
    std::sort(types().begin(), types().end(), [](Type* a, Type* b) { return a->name < b->name; });
    for (std::size_t i = 1; i < types().size(); ++i)
        if (types()[i]->name == types()[i - 1]->name)
            mistakes.push_back("two classes are called " + types()[i]->name);
    std::vector<Type*> order = types();  // base classes first
    for (Type* type : order)
        type->base = baseOf(type->info);
    auto depth = [](const Type* type) {
        int n = 0;
        while ((type = type->base))
            ++n;
        return n;
    };
    std::stable_sort(order.begin(), order.end(), [&](Type* a, Type* b) { return depth(a) < depth(b); });
    for (Type* type : order) {
        if (type->base) {
            type->fields = type->base->fields;
            type->operations = type->base->operations;
        }
        AnyDescription description;
        description.type = type;
        type->describe(description);
    }
    return mistakes;
}

const Type* Type::named(std::string_view name) {
    auto at = std::lower_bound(types().begin(), types().end(), name, [](const Type* type, std::string_view name) { return type->name < name; });
    return at != types().end() && (*at)->name == name && (*at)->make ? *at : nullptr;
}
bool Type::answers(std::string_view operation) {
    const std::uint32_t hash = hashOf(operation);
    return std::any_of(types().begin(), types().end(), [&](const Type* type) { return type->operation(hash, operation); });
}
const Type::Field* Type::field(std::string_view name) const {
    for (const Field& field : fields)
        if (field.name == name)
            return &field;
    return nullptr;
}
const Operation* Type::operation(std::uint32_t hash, std::string_view name) const {
    for (const Named& named : operations)
        if (named.hash == hash && named.name == name)
            return &named.operation;
    return nullptr;
}
const Operation* Type::operation(std::string_view name) const { return operation(hashOf(name), name); }

void AnyDescription::addField(const char* name, std::ptrdiff_t offset, const Kind& kind) {
    for (std::size_t i = 0; i < type->fields.size(); ++i)
        if (type->fields[i].name == name) {
            if (!type->base || i >= type->base->fields.size())
                mistakes.push_back(std::string(type->name) + " describes " + name + " twice");
            type->fields[i] = {name, offset, &kind, false};  // a derived class may use the name for something else
            return;
        }
    type->fields.push_back({name, offset, &kind, false});
}
void AnyDescription::addChild(const char* path, std::ptrdiff_t offset, const Kind& kind) {
    addField(path, offset, kind);
    const_cast<Type::Field*>(type->field(path))->child = true;
}
void AnyDescription::addOperation(const char* name, const Operation& operation) {
    for (Type::Named& named : type->operations)
        if (named.name == name) {  // a derived class may override a method
            named.operation = operation;
            return;
        }
    type->operations.push_back({hashOf(name), name, operation});
}

template <class V> static bool readNumber(void* field, std::string_view text) {
    V value;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size())
        return false;
    *static_cast<V*>(field) = value;
    return true;
}
static bool readBool(void* field, std::string_view text) {
    *static_cast<bool*>(field) = text == "true";
    return text == "true" || text == "false";
}
static bool readText(void* field, std::string_view text) {
    *static_cast<std::string*>(field) = text;
    return true;
}
// As many as are written, at least one; the rest stay 0. In lists of points commas join the numbers of one.
static int readNumbers(float* into, int most, std::string_view text) {
    const char *at = text.data(), *end = at + text.size();
    int count = 0;
    for (;; ++count) {
        while (at < end && (*at == ' ' || *at == ','))
            ++at;
        if (at == end)
            return count;
        if (count == most)
            return 0;
        auto [next, error] = std::from_chars(at, end, into[count]);
        if (error != std::errc())
            return 0;
        at = next;
    }
}
static bool readVec2(void* field, std::string_view text) {
    float parts[2] = {};
    const bool good = readNumbers(parts, 2, text);
    if (good)
        *static_cast<Vec2*>(field) = {parts[0], parts[1]};
    return good;
}
static bool readVec3(void* field, std::string_view text) {
    float parts[3] = {};
    const bool good = readNumbers(parts, 3, text);
    if (good)
        *static_cast<Vec3*>(field) = {parts[0], parts[1], parts[2]};
    return good;
}
static bool readColour(void* field, std::string_view text) {
    float parts[4] = {0, 0, 0, 1};
    if (text.starts_with('#') && (text.size() == 7 || text.size() == 9)) {
        unsigned bits = 0;
        if (std::from_chars(text.data() + 1, text.data() + text.size(), bits, 16).ptr != text.data() + text.size())
            return false;
        if (text.size() == 7)
            bits = bits << 8 | 255;
        for (int i = 0; i < 4; ++i)
            parts[i] = float(bits >> (24 - 8 * i) & 255) / 255;
    } else if (readNumbers(parts, 4, text) < 3)
        return false;
    *static_cast<Colour*>(field) = {parts[0], parts[1], parts[2], parts[3]};
    return true;
}
bool readName(int& value, std::string_view text, std::string_view names) {
    for (int i = 0; !names.empty(); ++i) {
        const std::size_t end = std::min(names.find(' '), names.size());
        if (names.substr(0, end) == text) {
            value = i;
            return true;
        }
        names.remove_prefix(std::min(end + 1, names.size()));
    }
    return false;
}

void writeName(int value, std::string& into, std::string_view names) {
    for (; value > 0 && !names.empty(); --value)
        names.remove_prefix(std::min(names.find(' ') + 1, names.size()));
    into += names.substr(0, names.find(' '));
}
template <class V> static void writeNumber(const void* field, std::string& into) {
    char text[32];
    into.append(text, std::to_chars(text, text + sizeof text, *static_cast<const V*>(field)).ptr);
}
template <int COUNT> static void writeNumbers(const void* field, std::string& into) {
    for (int i = 0; i < COUNT; ++i) {
        if (i)
            into += ' ';
        writeNumber<float>(static_cast<const float*>(field) + i, into);
    }
}
static void writeBool(const void* field, std::string& into) { into += *static_cast<const bool*>(field) ? "true" : "false"; }
static void writeText(const void* field, std::string& into) { into += *static_cast<const std::string*>(field); }

static constexpr Kind valueKind(const char* what, bool (*read)(void*, std::string_view), void (*write)(const void*, std::string&)) {
    return {Kind::Value, what, read, nullptr, nullptr, nullptr, nullptr, write};
}
static const Kind BOOL = valueKind("true or false", readBool, writeBool);
static const Kind INT = valueKind("a whole number", readNumber<int>, writeNumber<int>);
static const Kind FLOAT = valueKind("a number", readNumber<float>, writeNumber<float>);
static const Kind DOUBLE = valueKind("a number", readNumber<double>, writeNumber<double>);
static const Kind TEXT = valueKind("a text", readText, writeText);
static const Kind VEC2 = valueKind("up to two numbers", readVec2, writeNumbers<2>);
static const Kind VEC3 = valueKind("up to three numbers", readVec3, writeNumbers<3>);
static const Kind COLOUR = valueKind("a colour, #rrggbb", readColour, writeNumbers<4>);
static const Kind CALLS{Kind::Calls, "Component.Operation"};
static const Kind NODE{Kind::Reference, "a path", nullptr,
                       [](void* field, Object* target) { *static_cast<Ref<Node>*>(field) = static_cast<Node*>(target); }};
const Kind& kindOf(const bool*) { return BOOL; }
const Kind& kindOf(const int*) { return INT; }
const Kind& kindOf(const float*) { return FLOAT; }
const Kind& kindOf(const double*) { return DOUBLE; }
const Kind& kindOf(const std::string*) { return TEXT; }
const Kind& kindOf(const Vec2*) { return VEC2; }
const Kind& kindOf(const Vec3*) { return VEC3; }
const Kind& kindOf(const Colour*) { return COLOUR; }
const Kind& kindOf(const Ref<Node>*) { return NODE; }
const Kind& kindOf(const Handlers*) { return CALLS; }
