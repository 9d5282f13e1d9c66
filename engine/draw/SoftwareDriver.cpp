#include "engine/draw/SoftwareDriver.h"
#include <epoxy/gl.h>
#include <string_view>

bool drawsInSoftware() {
    const std::string_view name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    for (const std::string_view known : {"llvmpipe", "softpipe", "SwiftShader", "Software"})
        if (name.find(known) != name.npos)
            return true;
    return false;
}
