/*
 * Reads a binary glTF file into a ModelData with joints, parts, bones and clips. The bytes are
 * split into a description and a block of binary data, and numbers() is the way from the one into
 * the other. Nodes come first, since skins, parts and tracks refer to the joints made from them.
 * On the way x is mirrored and lengths are scaled. Sizes and indices are checked before use, and a
 * mistake ends the reading with an exception.
 */
#include "engine/draw/GltfReader.h"
#include "engine/data/Budget.h"
#include "engine/draw/Mesh.h"
#include <algorithm>
#include <cmath>
#include <cstring>
#include <nlohmann/json.hpp>
#include <stdexcept>

using Json = nlohmann::json;

static constexpr std::size_t HEADER = 12, CHUNK_HEADER = 8;
static constexpr std::uint32_t GLTF = 0x46546C67, JSON_CHUNK = 0x4E4F534A, BINARY_CHUNK = 0x004E4942;
static constexpr std::size_t MOST_CORNERS = 65536;  // of a part: its triangles name them in 16 bits

static void expect(bool good, const char* sentence) {
    if (!good)
        throw std::runtime_error(sentence);
}

namespace {

// An array of the file, as the numbers that it stands for.
struct Numbers {
    // The elements one after another, `width` numbers each; the second of width 3 starts at
    // list[3].
    std::vector<float> list;
    int width = 1;
    std::size_t count() const { return list.size() / std::size_t(width); }
    const float* operator[](std::size_t i) const { return &list[i * std::size_t(width)]; }
};

// One object reads one file: the constructor splits it, and read() may be called once, as it moves
// the model out.
class Gltf {
public:
    Gltf(std::string_view bytes, float scale) : scale(scale) { split(bytes); }
    ModelData read();

private:
    void split(std::string_view bytes);
    const Json& entry(const char* list, const Json& index) const;
    Numbers numbers(const Json& accessor, int leastWidth, int mostWidth) const;
    std::vector<std::uint32_t> indices(const Json& accessor) const;

    void readJoints();
    void readSkin(const Json& skin, std::vector<int>& bones);
    void readPart(const Json& node, int joint);
    void addPrimitive(const Json& primitive, const std::vector<int>& bones, MeshData& mesh) const;
    void addWeights(const Json& attributes, const std::vector<int>& bones, MeshData& mesh, std::size_t first) const;
    void addTriangles(const Json& primitive, MeshData& mesh, std::size_t first) const;
    void addCorners(const Json& list, std::size_t count, std::size_t first, std::vector<std::uint16_t>& triangles) const;
    struct Times {
        Json accessor;
        int start, count;
    };  // an array of the file, and where it stands in Clip::times
    void readClip(const Json& animation);
    void addTrack(const Json& sampler, std::string_view path, int joint, Clip& clip, std::vector<Times>& known) const;
    static Times addTimes(const Json& accessor, const Numbers& times, Clip& clip);

    // With a scale of 100, (1, 2, 3) becomes (-100, 200, 300). Normals are mirrored in the same
    // way elsewhere, but not scaled.
    Vec3 place(const float* v) const { return Vec3{-v[0], v[1], v[2]} * scale; }
    static Turn turn(const float* v);
    JointPose restOf(const Json& node) const;

    const float scale;
    Json file;
    // A view into the caller's bytes, which must stay until read() is done.
    std::string_view binary;
    // Grows over the whole file, not for each array, so an array that is named again and again
    // counts each time. Mutable because the const readers add to it.
    mutable std::size_t numbersRead = 0;
    std::vector<int> jointOfNode;  // -1: outside the scene, or a skinned part, which its bones move
    ModelData model;
};

void Gltf::split(std::string_view bytes) {
    auto word = [&](std::size_t at) {
        std::uint32_t value;
        // Copied, because the bytes may lie at an address that doesn't suit a 32-bit number. It
        // takes the byte order of the machine.
        std::memcpy(&value, &bytes[at], 4);
        return value;
    };
    // The length is tested first, or the two words might lie beyond the end.
    expect(bytes.size() >= HEADER + CHUNK_HEADER && word(0) == GLTF && word(4) == 2, "not a binary glTF 2.0 file");
    for (std::size_t at = HEADER; at + CHUNK_HEADER <= bytes.size();) {
        const std::size_t size = word(at), start = at + CHUNK_HEADER;
        // The loop's condition ensures that start is not beyond the end, so this difference can't
        // wrap, as start + size might.
        expect(size <= bytes.size() - start, "it ends too early");
        if (word(at + 4) == JSON_CHUNK) {
            expect(size <= Budget::MODEL_TEXT_BYTES, "its description is too long");
            file = Json::parse(bytes.substr(start, size));
        } else if (word(at + 4) == BINARY_CHUNK)
            binary = bytes.substr(start, size);
        // Chunks of other kinds are passed over.
        at = start + size;
    }
    // Without a description `file` is still null, which is no object.
    expect(file.is_object(), "it lacks its description");
}

const Json& Gltf::entry(const char* list, const Json& index) const {
    const auto found = file.find(list);
    // A negative or fractional index is not an unsigned number and fails here, before it is used.
    expect(found != file.end() && found->is_array() && index.is_number_unsigned() && index.get<std::uint64_t>() < found->size(),
           "it refers to something that is not there");
    return (*found)[index.get<std::size_t>()];
}

static std::size_t sizeOf(const Json& object, const char* name) {
    // A missing entry counts as 0. A negative whole number wraps round to a huge one, which the
    // limit refuses.
    const std::uint64_t size = object.value(name, std::uint64_t(0));
    // The limit also leaves room in 64 bits for the sums and products made from these sizes.
    expect(size < 1u << 31, "a size beyond all measure");
    return size;
}
static int bytesOf(int component) {
    switch (component) {
    case 5120:
    case 5121: return 1;
    case 5122:
    case 5123: return 2;
    case 5125:
    case 5126: return 4;
    default: throw std::runtime_error("an unknown kind of number");
    }
}
static int widthOf(const std::string& type) {
    if (type == "SCALAR")
        return 1;
    if (type == "MAT4")
        return 16;
    // "VEC3" gives 3. Matrices smaller than MAT4 are refused, as nothing here reads them.
    expect(type.size() == 4 && type.starts_with("VEC") && type[3] >= '2' && type[3] <= '4', "an unknown kind of array");
    return type[3] - '0';
}
template <class T> static float number(const char* at, float full) {
    T value;
    std::memcpy(&value, at, sizeof value);
    return float(value) / full;
}
// Whole numbers marked as normalised stand for parts of their largest value: an unsigned byte of
// 255 becomes 1, and unmarked it stays 255.
static float number(const char* at, int component, bool normalised) {
    switch (component) {
    case 5120: return number<std::int8_t>(at, normalised ? 127 : 1);
    case 5121: return number<std::uint8_t>(at, normalised ? 255 : 1);
    case 5122: return number<std::int16_t>(at, normalised ? 32767 : 1);
    case 5123: return number<std::uint16_t>(at, normalised ? 65535 : 1);
    case 5125: return number<std::uint32_t>(at, 1);
    // Only floats are left, since numbers() has called bytesOf, which throws on other codes.
    default: return number<float>(at, 1);
    }
}

Numbers Gltf::numbers(const Json& index, int leastWidth, int mostWidth) const {
    const Json &accessor = entry("accessors", index), &view = entry("bufferViews", accessor.at("bufferView"));
    const int component = accessor.at("componentType"), width = widthOf(accessor.at("type"));
    expect(width >= leastWidth && width <= mostWidth, "an array of the wrong shape");
    expect(!accessor.contains("sparse"), "sparse arrays can't be read");
    const std::size_t count = sizeOf(accessor, "count"), own = std::size_t(bytesOf(component) * width);
    // Without a byteStride the elements lie close together. With one they may be interleaved with
    // other arrays; a stride smaller than an element is raised to its size.
    const std::size_t stride = std::max(sizeOf(view, "byteStride"), own);
    const std::size_t start = sizeOf(view, "byteOffset") + sizeOf(accessor, "byteOffset");
    // Arranged so that nothing can overflow. With 100 bytes, start 4 and elements of 12 bytes,
    // (100 - 4 - 12) / 12 = 7 allows a count of 8, whose last element ends exactly at 100.
    expect(count > 0 && start <= binary.size() && own <= binary.size() - start && (count - 1) <= (binary.size() - start - own) / stride,
           "an array reaches beyond the file");
    // Counted before the memory is reserved, so a damaged count can't ask for more than the
    // budget.
    expect((numbersRead += count * std::size_t(width)) <= Budget::MODEL_NUMBERS, "its parts and clips hold too many numbers");
    Numbers numbers{{}, width};
    numbers.list.reserve(count * std::size_t(width));
    const bool normalised = accessor.value("normalized", false);
    for (std::size_t i = 0; i < count; ++i)
        for (int part = 0; part < width; ++part) {
            const float value = number(&binary[start + i * stride + std::size_t(part * bytesOf(component))], component, normalised);
            expect(std::isfinite(value), "a number that is none");
            numbers.list.push_back(value);
        }
    return numbers;
}
std::vector<std::uint32_t> Gltf::indices(const Json& index) const {
    // Going through floats loses nothing here: they hold whole numbers exactly far beyond the
    // limit below.
    const Numbers read = numbers(index, 1, 1);
    std::vector<std::uint32_t> list;
    for (float value : read.list) {
        expect(value >= 0 && value < MOST_CORNERS, "a corner that is not there");
        list.push_back(std::uint32_t(value));
    }
    return list;
}

// --- Nodes ---

// Mirroring x turns a rotation round: its axis lies on the other side and it runs the other way.
Turn Gltf::turn(const float* v) {
    const float size = std::sqrt(v[0] * v[0] + v[1] * v[1] + v[2] * v[2] + v[3] * v[3]);
    // Also keeps a length of zero out of the division, and a length that is not a number fails
    // both comparisons.
    expect(size > 0.01f && size < 100, "a rotation that is none");
    return {v[0] / size, -v[1] / size, -v[2] / size, v[3] / size};
}
template <std::size_t N> static bool readArray(const Json& object, const char* name, float (&into)[N]) {
    const auto found = object.find(name);
    // A missing array leaves `into` as it was, so callers set a default before or look at the
    // answer. One of the wrong shape throws.
    if (found == object.end())
        return false;
    expect(found->is_array() && found->size() == N, "a place of the wrong shape");
    for (std::size_t i = 0; i < N; ++i)
        expect(std::isfinite(into[i] = (*found)[i].get<float>()), "a number that is none");
    return true;
}
JointPose Gltf::restOf(const Json& node) const {
    JointPose rest;
    float at[3], turned[4], size[3], matrix[16];
    if (readArray(node, "translation", at))
        rest.at = place(at);
    if (readArray(node, "rotation", turned))
        rest.turn = turn(turned);
    if (readArray(node, "scale", size))
        rest.scale = {size[0], size[1], size[2]};
    if (readArray(node, "matrix", matrix)) {
        // The file stores columns. Mirroring both the space before and the space after changes the
        // sign of entries that join x with another axis; matrix[0] is mirrored twice and stays.
        const Vec3 x{matrix[0], -matrix[1], -matrix[2]}, y{-matrix[4], matrix[5], matrix[6]}, z{-matrix[8], matrix[9], matrix[10]};
        // The lengths of the columns are the scales. A matrix replaces whatever the three entries
        // above gave.
        rest = {place(matrix + 12), Turn::towards(z, y), {length(x), length(y), length(z)}};
    }
    return rest;
}

void Gltf::readJoints() {
    const std::size_t count = file.value("nodes", Json::array()).size();
    jointOfNode.assign(count, -1);
    std::vector<bool> reached(count);
    std::vector<std::pair<Json, int>> waiting;  // a list, not a recursion: a damaged file may nest without end
    auto wait = [&](const Json& list, int parent) {
        // Pushed from last to first, because the list is emptied from its end: so children are met
        // in the file's order.
        for (std::size_t i = list.size(); i-- > 0;)
            waiting.push_back({list[i], parent});
    };
    // entry() takes only unsigned indices, hence 0u for a file that names no scene.
    if (file.contains("scenes"))
        wait(entry("scenes", file.value("scene", Json(0u))).value("nodes", Json::array()), -1);
    while (!waiting.empty()) {
        // Copies, as pop_back() destroys the originals.
        const auto [index, parent] = waiting.back();
        waiting.pop_back();
        const Json& node = entry("nodes", index);
        const std::size_t number = index.get<std::size_t>();
        // This refuses loops as well, so the walk ends after at most as many steps as there are
        // nodes.
        expect(!reached[number], "a node lies below two others");
        reached[number] = true;
        int joint = parent;
        // A skinned node gets no joint, and its children hang on the joint above it. A parent is
        // always added before its children, so its number is the lower one.
        if (!node.contains("skin")) {
            joint = jointOfNode[number] = int(model.joints.size());
            model.joints.push_back({node.value("name", ""), parent, restOf(node)});
        }
        wait(node.value("children", Json::array()), joint);
    }
    // A second pass, because a skin may name joints that stand later in the tree; jointOfNode has
    // to be complete.
    for (std::size_t i = 0; i < count; ++i)
        if (const Json& node = file["nodes"][i]; reached[i] && node.contains("mesh"))
            readPart(node, jointOfNode[i]);
}

// --- Skins and parts ---

void Gltf::readSkin(const Json& skin, std::vector<int>& bones) {
    const Json& joints = skin.at("joints");
    const Numbers toJoint = numbers(skin.at("inverseBindMatrices"), 16, 16);
    expect(joints.is_array() && !joints.empty() && toJoint.count() >= joints.size(), "a skin lacks joints, or places for them");
    for (std::size_t i = 0; i < joints.size(); ++i) {
        // Called only for its check; the index is used on jointOfNode right after.
        entry("nodes", joints[i]);
        ModelData::Bone bone{jointOfNode[joints[i].get<std::size_t>()], {}};
        expect(bone.joint >= 0, "a skin's joint lies outside the scene");
        // From a 4 x 4 matrix in columns to three rows of four: row 1, column 3 comes from number
        // 3 * 4 + 1 = 13. The last column is a shift and gets the scale. Signs change where either
        // the row or the column is that of x, but not both.
        for (int row = 0; row < 3; ++row)
            for (int column = 0; column < 4; ++column)
                bone.toJoint.row[row][column] =
                    toJoint[i][column * 4 + row] * (column == 3 ? scale : 1) * ((row == 0) != (column == 0) ? -1.0f : 1.0f);
        std::size_t at = 0;  // parts with skins of their own share equal bones
        while (at < model.bones.size()
               && (model.bones[at].joint != bone.joint || std::memcmp(&model.bones[at].toJoint, &bone.toJoint, sizeof(Rows)) != 0))
            ++at;
        // Tested before the bone is added. Its number must also fit the single byte that
        // addWeights stores.
        expect(int(at) < Mesh::MOST_BONES, "more than 60 joints move its skin");
        if (at == model.bones.size())
            model.bones.push_back(bone);
        bones.push_back(int(at));
    }
}

void Gltf::readPart(const Json& node, int joint) {
    const Json& shape = entry("meshes", node.at("mesh"));
    std::vector<int> bones;
    if (node.contains("skin"))
        readSkin(entry("skins", node["skin"]), bones);
    MeshData mesh;
    // All primitives of the mesh end up in one Mesh, each adding its corners behind those before.
    for (const Json& primitive : shape.at("primitives"))
        addPrimitive(primitive, bones, mesh);
    expect(!mesh.triangles.empty(), "a part without triangles");
    if (shape["primitives"].size() > 1)
        mesh.coarser[0] = mesh.coarser[1] = {};  // They needn't hold the whole part.
    const Json notes = node.value("extras", Json::object());
    const std::size_t flat = sizeOf(notes, "flat");
    // `flat` counts triangles, while the list holds three corners for each.
    expect(flat <= mesh.triangles.size() / 3, "more flat triangles than there are");
    mesh.flat = int(flat);
    ModelData::Part part{node.value("name", shape.value("name", "")), nullptr, joint};
    part.skinned = !bones.empty();
    part.outline = notes.value("outline", true);
    part.glow = notes.value("glow", false);
    // Must look at the vertices before the mesh is moved away below.
    part.seeThrough = std::any_of(mesh.vertices.begin(), mesh.vertices.end(), [](const MeshData::Vertex& vertex) { return vertex.colour[3] < 255; });
    part.mesh = std::make_unique<Mesh>(std::move(mesh));
    model.parts.push_back(std::move(part));
}

void Gltf::addPrimitive(const Json& primitive, const std::vector<int>& bones, MeshData& mesh) const {
    // Mode 4 is a plain list of triangles, and also what glTF means when none is given.
    expect(primitive.value("mode", 4) == 4, "only triangles can be drawn");
    const Json& attributes = primitive.at("attributes");
    const Numbers places = numbers(attributes.at("POSITION"), 3, 3), normals = numbers(attributes.at("NORMAL"), 3, 3);
    // `first` is where this primitive's corners begin in the shared mesh. The file numbers them
    // from 0 for each primitive, so addCorners adds it.
    const std::size_t first = mesh.vertices.size(), count = places.count();
    // With this limit the highest corner is number 65535, which still fits into 16 bits.
    expect(first + count <= MOST_CORNERS, "a part of more than 65536 corners");
    // Throws or answers true, so it can follow the test for presence in the conditions below.
    auto fits = [count](const Numbers& numbers) {
        expect(numbers.count() == count, "arrays of a shape differ in length");
        return true;
    };
    fits(normals);
    Numbers colours, spots;
    const bool coloured = attributes.contains("COLOR_0") && fits(colours = numbers(attributes["COLOR_0"], 3, 4));
    const bool pictured = attributes.contains("TEXCOORD_0") && fits(spots = numbers(attributes["TEXCOORD_0"], 2, 2));
    // White and opaque, unless the material brings a factor.
    float paint[4] = {1, 1, 1, 1};
    if (primitive.contains("material"))
        readArray(entry("materials", primitive["material"]).value("pbrMetallicRoughness", Json::object()), "baseColorFactor", paint);

    for (std::size_t i = 0; i < count; ++i) {
        MeshData::Vertex vertex;
        vertex.at = place(places[i]);
        // A normal is a direction, so it is mirrored but not scaled, and brought back to length 1.
        vertex.normal = normalised(Vec3{-normals[i][0], normals[i][1], normals[i][2]});
        if (pictured)
            vertex.uv = {spots[i][0], spots[i][1]};
        for (int part = 0; part < 3; ++part)
            vertex.colour[part] = MeshData::encoded(paint[part] * (coloured ? colours[i][part] : 1));
        // Opacity doesn't go through encoded() like the other three: 0.5 is stored as 128. Without
        // colours, or with three numbers each, only the material's opacity counts.
        vertex.colour[3] = std::uint8_t(clamp(paint[3] * (colours.width == 4 ? colours[i][3] : 1), 0.0f, 1.0f) * 255 + 0.5f);
        mesh.vertices.push_back(vertex);
    }
    // Only after the loop, because addWeights and addTriangles count this primitive's corners from
    // the vertices already added. All primitives of a part get the same bones, so skins and
    // vertices stay in step.
    if (!bones.empty())
        addWeights(attributes, bones, mesh, first);
    addTriangles(primitive, mesh, first);
}

// The two strongest joints of each corner: more can't be seen.
void Gltf::addWeights(const Json& attributes, const std::vector<int>& bones, MeshData& mesh, std::size_t first) const {
    const Numbers joints = numbers(attributes.at("JOINTS_0"), 4, 4), weights = numbers(attributes.at("WEIGHTS_0"), 4, 4);
    const std::size_t count = mesh.vertices.size() - first;
    expect(joints.count() == count && weights.count() == count, "arrays of a shape differ in length");
    for (std::size_t i = 0; i < count; ++i) {
        int best = 0, second = 1;
        // One pass keeps the two largest. Weights 0.5 0.1 0.3 0.1 leave best at 0 and second at 2.
        for (int n = 1; n < 4; ++n)
            if (weights[i][n] > weights[i][best]) {
                second = best;
                best = n;
            } else if (second == best || weights[i][n] > weights[i][second])
                second = n;
        MeshData::Skin skin{};
        const float sum = weights[i][best] + weights[i][second];
        // The two are stretched to make up the whole again: 0.5 and 0.3 give 0.625, stored as 159,
        // and the other gets 96. If both are zero the first takes all.
        skin.weight[0] = std::uint8_t(sum > 0 ? clamp(weights[i][best] / sum, 0.5f, 1.0f) * 255 + 0.5f : 255);
        // Taken as the remainder, so that the pair always adds up to 255 in spite of rounding.
        skin.weight[1] = std::uint8_t(255 - skin.weight[0]);
        for (int n = 0; n < 2; ++n) {
            const float joint = joints[i][n ? second : best];
            // Tested for the second joint too, even where its weight is 0. The number is a
            // position in the skin's list, which `bones` turns into one of the model's.
            expect(joint >= 0 && joint < float(bones.size()), "a corner hangs on a joint that is not there");
            skin.bone[n] = std::uint8_t(bones[std::size_t(joint)]);
        }
        mesh.skins.push_back(skin);
    }
}

void Gltf::addTriangles(const Json& primitive, MeshData& mesh, std::size_t first) const {
    const std::size_t count = mesh.vertices.size() - first;
    const Json coarser = primitive.value("extras", Json::object()).value("coarser", Json::array());
    expect(coarser.is_array() && coarser.size() <= std::size(mesh.coarser), "more coarse lists of triangles than are used");
    // The coarser lists name corners of the same primitive, so they get the same checks and shift
    // as the full one.
    for (std::size_t i = 0; i < coarser.size(); ++i)
        addCorners(coarser[i], count, first, mesh.coarser[i]);
    // Without indices each three corners in a row are a triangle.
    if (!primitive.contains("indices")) {
        expect(count % 3 == 0, "an unfinished triangle");
        for (std::size_t i = 0; i < count; ++i)
            mesh.triangles.push_back(std::uint16_t(first + i));
        return;
    }
    addCorners(primitive["indices"], count, first, mesh.triangles);
}
void Gltf::addCorners(const Json& list, std::size_t count, std::size_t first, std::vector<std::uint16_t>& triangles) const {
    const std::vector<std::uint32_t> corners = indices(list);
    expect(corners.size() % 3 == 0, "an unfinished triangle");
    for (std::uint32_t corner : corners) {
        // Measured against this primitive alone, so a list can't reach into the corners of another
        // one.
        expect(corner < count, "a corner that is not there");
        triangles.push_back(std::uint16_t(first + corner));
    }
}

// --- Clips ---

void Gltf::readClip(const Json& animation) {
    Clip clip;
    clip.name = animation.value("name", "");
    clip.end = animation.value("extras", Json::object()).value("loop", false) ? ClipEnd::Loop : ClipEnd::Once;
    // Shared by the clip's channels, so that tracks with the same input keep their times only
    // once.
    std::vector<Times> known;
    for (const Json& channel : animation.at("channels")) {
        const Json &target = channel.at("target"), &samplers = animation.at("samplers"), &sampler = channel.at("sampler");
        expect(samplers.is_array() && sampler.is_number_unsigned() && sampler.get<std::uint64_t>() < samplers.size(),
               "it refers to something that is not there");
        const std::string path = target.at("path");
        // Channels without a target node, and those for the weights of morph targets, are left
        // out.
        if (!target.contains("node") || path == "weights")
            continue;
        entry("nodes", target["node"]);
        // So are those for nodes outside the scene or with a skin, as they have no joint.
        if (const int joint = jointOfNode[target["node"].get<std::size_t>()]; joint >= 0)
            addTrack(samplers[sampler.get<std::size_t>()], path, joint, clip, known);
    }
    model.clips.push_back(std::move(clip));
}

Gltf::Times Gltf::addTimes(const Json& accessor, const Numbers& times, Clip& clip) {
    for (std::size_t i = 0; i < times.count(); ++i)
        expect(times.list[i] >= (i ? times.list[i - 1] : 0) && times.list[i] < 3600, "a clip's times run backwards");
    // Noted before the times are appended, while the size is still the place where they will
    // start.
    const Times added{accessor, int(clip.times.size()), int(times.count())};
    clip.times.insert(clip.times.end(), times.list.begin(), times.list.end());
    clip.length = max(clip.length, times.list.back());
    return added;
}

void Gltf::addTrack(const Json& sampler, std::string_view path, int joint, Clip& clip, std::vector<Times>& known) const {
    const Json& input = sampler.at("input");
    const auto same = std::find_if(known.begin(), known.end(), [&](const Times& times) { return times.accessor == input; });
    // A copy, so it stays good whatever becomes of the list.
    const Times times = same != known.end() ? *same : known.emplace_back(addTimes(input, numbers(input, 1, 1), clip));

    using Track = Clip::JointTrack;
    // A path that is neither of the first two is taken as a scale.
    const Track::Path kind = path == "rotation" ? Track::Turned : path == "translation" ? Track::At : Track::Scaled;
    const Numbers values = numbers(sampler.at("output"), kind == Track::Turned ? 4 : 3, kind == Track::Turned ? 4 : 3);
    // A cubic spline gives three values for each time: the slope before, the key itself and the
    // slope after.
    const std::size_t each = sampler.value("interpolation", "") == "CUBICSPLINE" ? 3 : 1;  // the key stands between its slopes
    expect(values.count() == std::size_t(times.count) * each, "a clip's times and values differ in number");

    const std::string& name = model.joints[std::size_t(joint)].name;
    const auto moved = std::find(clip.joints.begin(), clip.joints.end(), name);
    // Joints are kept by name, once for each clip. For a new name the distance is the list's size,
    // which is the place it gets just below; so the track is made before the name is added.
    clip.jointTracks.push_back({kind, int(moved - clip.joints.begin()), times.start, times.count, int(clip.values.size())});
    if (moved == clip.joints.end())
        clip.joints.push_back(name);
    // Steps from key to key: 1, 4, 7 for splines, whose slopes are dropped, and 0, 1, 2 otherwise.
    for (std::size_t i = each / 2; i < values.count(); i += each) {
        const float* v = values[i];
        if (kind == Track::Turned) {
            const Turn t = turn(v);
            clip.values.insert(clip.values.end(), {t.x, t.y, t.z, t.w});
        } else {
            // Movement is stored as the difference from the rest pose: a joint resting at height
            // 10 with a key at 12 gets 2. Scales are taken as they are, since mirroring doesn't
            // change them.
            const Vec3 p = kind == Track::At ? place(v) - model.joints[std::size_t(joint)].rest.at : Vec3{v[0], v[1], v[2]};
            clip.values.insert(clip.values.end(), {p.x, p.y, p.z});
        }
    }
}

ModelData Gltf::read() {
    // Must run before the clips, which look up joints, their names and their rest places.
    readJoints();
    for (const Json& animation : file.value("animations", Json::array()))
        readClip(animation);
    // A file with clips alone is fine, and so is one with shapes alone.
    expect(!model.parts.empty() || !model.clips.empty(), "neither a shape nor a clip in it");
    model.findBox();
    return std::move(model);
}
}  // namespace

ModelData readGltf(std::string_view bytes, float unitsPerMetre) { return Gltf(bytes, unitsPerMetre).read(); }

bool isWholeGltf(std::string_view bytes) {
    try {
        // The result is thrown away, so the scale doesn't matter; what counts is that a full
        // reading throws nothing. Errors of the JSON library are caught below as well.
        readGltf(bytes, 1);
        return true;
    } catch (const std::exception&) {
        return false;
    }
}
