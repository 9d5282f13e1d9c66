#include "engine/draw/Program.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include <epoxy/gl.h>

static const char* const HEAD = "#version 300 es\nprecision highp float;\nprecision highp int;\nprecision highp sampler2D;\n";

static unsigned compiled(unsigned kind, const char* name, const std::string& switches, const char* source) {
    const char* const parts[] = {HEAD, switches.c_str(), source};
    const unsigned shader = glCreateShader(kind);
    glShaderSource(shader, 3, parts, nullptr);
    glCompileShader(shader);
    int good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char text[1000] = "";
        glGetShaderInfoLog(shader, sizeof text, nullptr, text);
        logError("{}: {}", name, static_cast<const char*>(text));
        fail("a shader program, %s, that compiles", name);
    }
    return shader;
}
Program::Program(const char* name, const char* vertices, const char* pixels, const std::string& switches) : program(glCreateProgram()) {
    const unsigned both[] = {compiled(GL_VERTEX_SHADER, name, switches, vertices), compiled(GL_FRAGMENT_SHADER, name, switches, pixels)};
    for (unsigned shader : both) {
        glAttachShader(program, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(program);
    for (unsigned shader : both)
        glDetachShader(program, shader);  // which frees it
    int good = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &good);
    require(good, "a shader program, %s, that links", name);
}
Program::~Program() { glDeleteProgram(program); }
void Program::use() const { glUseProgram(program); }
int Program::array(const char* name) const { return glGetUniformLocation(program, name); }
void Program::set(int array, const float* fours, int count) { glUniform4fv(array, count, fours); }
