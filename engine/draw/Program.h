#pragma once
#include <string>

// A program on the graphics card, from one source with switches: "#define SKIN" and so on stand before it.
// Internal to drawing.
class Program {
public:
    Program(const char* name, const char* vertices, const char* pixels, const std::string& switches = {});
    ~Program();
    Program(const Program&) = delete;

    void use() const;
    // Each source keeps its numbers in a few arrays of four: one call hands over a whole array.
    int array(const char* name) const;
    static void set(int array, const float* fours, int count);

private:
    unsigned program;
};
