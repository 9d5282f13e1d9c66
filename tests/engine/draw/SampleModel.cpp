#include "tests/engine/draw/SampleModel.h"
#include <cstdint>
#include <cstring>
#include <vector>

namespace {
struct Maker {
    std::string bytes, views, accessors;
    int count = 0;
    template <class T> int add(const std::vector<T>& values, int component, const char* type, int width, const char* more = "") {
        if (count) {
            views += ",";
            accessors += ",";
        }
        views +=
            "{\"buffer\":0,\"byteOffset\":" + std::to_string(bytes.size()) + ",\"byteLength\":" + std::to_string(values.size() * sizeof(T)) + "}";
        accessors += "{\"bufferView\":" + std::to_string(count) + ",\"componentType\":" + std::to_string(component)
                     + ",\"count\":" + std::to_string(values.size() / std::size_t(width)) + ",\"type\":\"" + type + "\"" + more + "}";
        bytes.append(reinterpret_cast<const char*>(values.data()), values.size() * sizeof(T));
        bytes.resize((bytes.size() + 3) / 4 * 4);
        return count++;
    }
    int floats(const std::vector<float>& values, const char* type, int width) { return add(values, 5126, type, width); }
};
void addWord(std::string& text, std::uint32_t word) { text.append(reinterpret_cast<const char*>(&word), 4); }
}  // namespace

std::string modelFile(std::string description, const std::string& numbers) {
    description.resize((description.size() + 3) / 4 * 4, ' ');
    std::string file = "glTF";
    addWord(file, 2);
    addWord(file, std::uint32_t(28 + description.size() + numbers.size()));
    addWord(file, std::uint32_t(description.size()));
    file += "JSON" + description;
    addWord(file, std::uint32_t(numbers.size()));
    return file + std::string("BIN\0", 4) + numbers;
}

std::string sampleModel() {
    Maker m;
    m.floats({.5f, 0, 0, 1.5f, 0, 0, 1.5f, 1, 0, .5f, 1, 0}, "VEC3", 3);                                                      // 0 places
    m.floats({0, 0, 1, 0, 0, 1, 0, 0, 1, 0, 0, 1}, "VEC3", 3);                                                                // 1 normals
    m.add<std::uint16_t>(std::vector<std::uint16_t>(16, 65535), 5123, "VEC4", 4, ",\"normalized\":true");                     // 2 colours
    m.add<std::uint8_t>({1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0}, 5121, "VEC4", 4);                                   // 3 joints
    m.floats({1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0}, "VEC4", 4);                                                    // 4 weights
    m.add<std::uint16_t>({0, 1, 2, 0, 2, 3}, 5123, "SCALAR", 1);                                                              // 5 triangles
    m.floats({1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, -1, 0, 0, 1}, "MAT4", 16);  // 6 from rest
    m.floats({0, .5f, 1}, "SCALAR", 1);                                                                                       // 7 times
    m.floats({0, 0, 0, 1, 0, .38268343f, 0, .92387953f, 0, .70710678f, 0, .70710678f}, "VEC4", 4);                            // 8 turns
    m.floats({0, 2}, "SCALAR", 1);                                                                                            // 9 times
    m.floats({1, 0, 0, 1.5f, 0, 0}, "VEC3", 3);                                                                               // 10 places of the hand
    m.add<std::uint16_t>({0, 1, 2}, 5123, "SCALAR", 1);                                                                       // 11 a coarse shield
    const std::string json = R"({"asset":{"version":"2.0"},"scene":0,"scenes":[{"nodes":[0,2]}],"nodes":[
        {"name":"root","children":[1,3]},{"name":"handL","translation":[1,0,0]},
        {"name":"body","mesh":0,"skin":0,"extras":{"flat":1}},{"name":"shield","mesh":1,"translation":[0,2,0],"extras":{"outline":false,"glow":true}}],
        "skins":[{"joints":[0,1],"inverseBindMatrices":6}],
        "meshes":[{"primitives":[{"attributes":{"POSITION":0,"NORMAL":1,"COLOR_0":2,"JOINTS_0":3,"WEIGHTS_0":4},"indices":5}]},
                  {"primitives":[{"attributes":{"POSITION":0,"NORMAL":1},"indices":5,"extras":{"coarser":[5,11]}}]}],
        "animations":[
            {"name":"turn","channels":[{"sampler":0,"target":{"node":0,"path":"rotation"}}],"samplers":[{"input":7,"output":8}]},
            {"name":"reach","extras":{"loop":true},"channels":[{"sampler":0,"target":{"node":1,"path":"translation"}}],"samplers":[{"input":9,"output":10}]}],
        "buffers":[{"byteLength":)"
                             + std::to_string(m.bytes.size()) + "}],\"bufferViews\":[" + m.views + "],\"accessors\":[" + m.accessors + "]}";
    return modelFile(json, m.bytes);
}
