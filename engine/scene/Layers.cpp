#include "engine/scene/Layers.h"
#include "engine/base/Fault.h"
#include <string>
#include <vector>

static constexpr std::size_t MOST_LAYERS = 32;

// Names and collision matrix are the same for every Game, so they are kept until the process ends.
static std::vector<std::string>& names() {
    static auto* list = new std::vector<std::string>{"Default"};
    return *list;
}
static unsigned ignored[MOST_LAYERS];  // by layer: a bit for each one that it doesn't notice

int Layers::named(std::string_view name) {
    for (std::size_t i = 0; i < names().size(); ++i)
        if (names()[i] == name)
            return int(i);
    return -1;
}
int Layers::add(std::string_view name) {
    const int known = named(name);
    if (known >= 0)
        return known;
    require(names().size() < MOST_LAYERS, "at most 32 layers");
    names().emplace_back(name);
    return int(names().size() - 1);
}
std::string_view Layers::name(int layer) { return names().at(std::size_t(layer)); }

void Layers::setMeeting(int a, int b, bool meet) {
    auto set = [meet](unsigned& bits, int layer) { meet ? bits &= ~(1u << layer) : bits |= 1u << layer; };
    set(ignored[a], b);
    set(ignored[b], a);
}
unsigned Layers::meeting(int layer) { return ~ignored[layer]; }
