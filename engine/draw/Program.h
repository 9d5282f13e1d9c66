#pragma once
#include <string>

// A shader program. Variants are made from one source by putting switches such as "#define SKIN" before it. Internal to
// drawing.
class Program {
public:
    Program(const char* name, const char* vertices, const char* pixels, const std::string& switches = {});
    ~Program();
    Program(const Program&) = delete;

    void use() const;
    // Each shader keeps its uniforms in a few vec4 arrays, so that one call sets many.
    int array(const char* name) const;
    static void set(int array, const float* fours, int count);

private:
    unsigned program;
};
