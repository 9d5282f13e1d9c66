#include "engine/data/Budget.h"
#include "engine/base/Sha256.h"
#include "engine/base/Text.h"
#include "engine/data/Archive.h"
#include "engine/data/Json.h"
#include "engine/data/Xml.h"
#include "engine/draw/GltfReader.h"
#include "engine/draw/Image.h"
#include "engine/draw/ModelData.h"
#include "tests/engine/draw/SampleModel.h"
#include <doctest/doctest.h>

static std::string times(std::size_t count, std::string_view part) {
    std::string text;
    for (std::size_t i = 0; i < count; ++i)
        text += part;
    return text;
}
// A small file, however many pixels it has.
static std::string emptyPicture(int width, int height) {
    const std::vector<std::uint8_t> png = Image{width, height, std::vector<std::uint8_t>(std::size_t(width) * std::size_t(height) * 4)}.toPng();
    return {png.begin(), png.end()};
}
static std::string archiveOf(int count, const std::string& file) {
    std::string list;
    for (int i = 0; i < count; ++i)
        list += textOf("{} {}.png\n", file.size(), i);
    const std::string body = list + "\n" + times(std::size_t(count), file);
    return "archive 1 " + sha256(body) + "\n" + body;
}

// All parts have the same shape, so it is a small file as well.
static std::string modelOf(std::size_t parts) {
    constexpr std::size_t CORNERS = 10'000;
    std::string roots = "0", nodes = R"({"mesh":0})";
    for (std::size_t i = 1; i < parts; ++i) {
        roots += textOf(",{}", i);
        nodes += R"(,{"mesh":0})";
    }
    return modelFile(R"({"scenes":[{"nodes":[)" + roots + R"(]}],"nodes":[)" + nodes
                         + R"(],"meshes":[{"primitives":[{"attributes":{"POSITION":0,"NORMAL":0},"indices":1}]}],"bufferViews":[{}],)"
                         + R"("accessors":[{"bufferView":0,"componentType":5126,"count":)" + std::to_string(CORNERS) + R"(,"type":"VEC3"},)"
                         + R"({"bufferView":0,"componentType":5121,"count":3,"type":"SCALAR"}]})",
                     std::string(CORNERS * 3 * sizeof(float), '\0'));
}
static bool readsModel(const std::string& file) {
    try {
        return !readGltf(file, 1).parts.empty();
    } catch (const std::runtime_error&) {
        return false;
    }
}

TEST_CASE("what a server sends is refused whole when it exceeds its budget") {
    const std::string picture = emptyPicture(2048, 2048);
    const int fitting = int(Budget::ARCHIVE_PIXELS / (2048 * 2048));
    struct Case {
        const char* what;
        bool (*reads)(const std::string& text);
        std::string within, beyond;
    };
    const Case cases[] = {
        {"a picture", [](const std::string& text) { return !Image::fromPng(text.data(), text.size()).empty(); }, picture, emptyPicture(4096, 2049)},
        {"an archive's pictures",
         [](const std::string& text) {
             std::string error;
             return Archive().open(text, error);
         },
         archiveOf(fitting, picture), archiveOf(fitting + 1, picture)},
        {"a JSON list",
         [](const std::string& text) {
             Json json;
             return Json::read(text, json);
         },
         "[" + times(Budget::JSON_VALUES - 2, "0,") + "0]", "[" + times(Budget::JSON_VALUES - 1, "0,") + "0]"},
        {"an XML text", [](const std::string& text) { return Xml().read(text); }, "<a>" + std::string(Budget::XML_BYTES - 7, ' ') + "</a>",
         "<a>" + std::string(Budget::XML_BYTES - 6, ' ') + "</a>"},
        {"elements in elements", [](const std::string& text) { return Xml().read(text); },
         times(Budget::DEEPEST, "<a>") + times(Budget::DEEPEST, "</a>"), times(Budget::DEEPEST + 1, "<a>") + times(Budget::DEEPEST + 1, "</a>")},
        {"a model's numbers", readsModel, modelOf(Budget::MODEL_NUMBERS / 60'003), modelOf(Budget::MODEL_NUMBERS / 60'003 + 1)},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(c.reads(c.within));
        CHECK(!c.reads(c.beyond));
    }
}
