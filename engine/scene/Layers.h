#pragma once
#include <string_view>

// Layers sort nodes for cameras, triggers and rays. The game adds its own by name when it starts, 31 at most.
class Layers {
public:
    static constexpr int Default = 0;
    static int add(std::string_view name);    // the same number for the same name
    static int named(std::string_view name);  // -1 if there is no such layer
    static std::string_view name(int layer);

    // The collision matrix: which layers notice each other's volumes. By default all do.
    static void setMeeting(int a, int b, bool meet);
    static unsigned meeting(int layer);  // a bit for each layer
};
constexpr unsigned ALL_LAYERS = ~0u;
