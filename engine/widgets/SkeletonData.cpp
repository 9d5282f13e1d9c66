/*
 * Builds a jointed figure from XML text and computes where its bones stand at a given moment of a
 * clip. The constructor reads the bones first, then sorts those with a picture for drawing, then
 * reads the clips from the same text and resolves each of their tracks to a bone's index and a
 * field of its pose. pose() relies on that: it copies the rest pose and overwrites the fields that
 * the clip moves. `tracks` runs parallel to `clips` and their nodeTracks, so neither may be
 * changed alone. Skeletons loads figures by name and owns them until it is destroyed.
 */
#include "engine/widgets/SkeletonData.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/data/Xml.h"
#include "engine/draw/ClipText.h"
#include "engine/scene/Description.h"
#include <algorithm>

static constexpr std::size_t MOST_BONES = 500;

// Holds references to the data and the file name, so it must not outlive the constructor call that
// makes it.
class SkeletonData::Reader {
public:
    Reader(SkeletonData& data, const std::string& file) : data(data), file(file) {}
    void read(const std::string& text) {
        // On unreadable XML the bones stay empty, which good() reports.
        if (!xml.read(text)) {
            logError("{}:{}", file, xml.error);
            return;
        }
        const pugi::xml_node top = xml.document.document_element();
        read(top, "size", data.size);
        readBones(top, -1);
    }

private:
    void error(pugi::xml_node element, const std::string& what) { logError("{}:{}: {}", file, xml.line(element), what); }
    // A missing attribute leaves `into` untouched, so the defaults of Bone and Pose hold. A bad
    // value is logged and reading goes on.
    template <class V> void read(pugi::xml_node element, const char* name, V& into) {
        const pugi::xml_attribute attribute = element.attribute(name);
        if (attribute && !kindOf(&into).read(&into, attribute.value()))
            error(element, std::string(name) + "=\"" + attribute.value() + "\" should be " + kindOf(&into).what);
    }
    void readBones(pugi::xml_node above, int parent);
    void readScale(pugi::xml_node element, Vec2& scale) {
        read(element, "scale", scale);
        if (scale.y == 0)
            scale.y = scale.x;
    }
    SkeletonData& data;
    const std::string& file;
    Xml xml;
};

void SkeletonData::Reader::readBones(pugi::xml_node above, int parent) {
    for (pugi::xml_node element : above.children("bone")) {
        // Ends this level only; a level above logs the error again if it has another bone to add.
        if (data.bones.size() == MOST_BONES) {
            error(element, "too many bones");
            return;
        }
        Bone bone;
        bone.parent = parent;
        read(element, "name", bone.name);
        read(element, "picture", bone.picture);
        read(element, "order", bone.order);
        read(element, "at", bone.pose.at);
        read(element, "turn", bone.pose.turn);
        read(element, "alpha", bone.pose.alpha);
        read(element, "offset", bone.offset);
        read(element, "size", bone.size);
        // Cleared from its default of 1, so that readScale() can tell by a y of 0 that it has to
        // use x for both.
        if (element.attribute("scale"))
            readScale(element, bone.pose.scale = {});
        // The second bone is kept all the same, but clips move the first, because trackOf() stops
        // at the first match.
        if (std::any_of(data.bones.begin(), data.bones.end(), [&](const Bone& other) { return other.name == bone.name; }))
            error(element, "two bones are called \"" + bone.name + "\"");
        // Added before its children are read, so a parent's index is lower than theirs. The index
        // is passed on, not a reference, because the vector may move its elements as it grows.
        data.bones.push_back(std::move(bone));
        readBones(element, int(data.bones.size()) - 1);
    }
}

SkeletonData::SkeletonData(std::string text, const std::string& file) {
    Reader(*this, file).read(text);
    for (int i = 0; i < int(bones.size()); ++i)
        if (!bones[std::size_t(i)].picture.empty())
            drawn.push_back(i);
    // Stable, so bones of equal order stay as in the file: orders 0, 2, 0 are drawn as bones 0, 2,
    // 1.
    std::stable_sort(drawn.begin(), drawn.end(), [&](int a, int b) { return bones[std::size_t(a)].order < bones[std::size_t(b)].order; });
    if (good())
        clips = readClipText(std::move(text), file);
    // A track that can't be resolved gets an entry too, since pose() uses one index for both
    // lists.
    for (const Clip& clip : clips) {
        tracks.emplace_back();
        for (const Clip::NodeTrack& track : clip.nodeTracks)
            tracks.back().push_back(trackOf(track, file + ": clip \"" + clip.name + "\""));
    }
}
SkeletonData::Track SkeletonData::trackOf(const Clip::NodeTrack& track, const std::string& clip) const {
    struct Part {
        const char* field;
        float* (*part)(Pose&);
        int count;
    };
    // Each function points to the first float of a field and `count` says how many follow, so x
    // and y of a Vec2 have to stay adjacent.
    static constexpr Part PARTS[] = {{"at", [](Pose& pose) { return &pose.at.x; }, 2},
                                     {"turn", [](Pose& pose) { return &pose.turn; }, 1},
                                     {"scale", [](Pose& pose) { return &pose.scale.x; }, 2},
                                     {"alpha", [](Pose& pose) { return &pose.alpha; }, 1}};
    const auto bone = std::find_if(bones.begin(), bones.end(), [&](const Bone& bone) { return bone.name == track.path; });
    const auto part = std::find_if(std::begin(PARTS), std::end(PARTS), [&](const Part& part) { return part.field == track.field; });
    if (bone == bones.end() || part == std::end(PARTS)) {
        logError(bone == bones.end() ? "{} moves \"{}\", which is no bone" : "{}: the bone \"{}\" has no \"{}\"", clip, track.path, track.field);
        // The null `part` makes pose() skip this track.
        return {0, nullptr, 0, 0};
    }
    const int first = part->count == 1 && track.width == 3 ? 2 : 0;  // turn="0 0 5"
    // With fewer numbers than the field has, the rest keep their values at rest.
    return {int(bone - bones.begin()), part->part, first, min(part->count, track.width)};
}
SkeletonData::~SkeletonData() = default;

int SkeletonData::clipNamed(std::string_view name) const {
    for (std::size_t i = 0; i < clips.size(); ++i)
        if (clips[i].name == name)
            return int(i);
    return -1;
}
// `clip` must be negative or a valid index into `clips`; it isn't checked against the end.
void SkeletonData::pose(int clip, float time, std::vector<Pose>& poses) const {
    poses.clear();
    for (const Bone& bone : bones)
        poses.push_back(bone.pose);
    if (clip < 0)
        return;
    const std::vector<Track>& own = tracks[std::size_t(clip)];
    for (std::size_t i = 0; i < own.size(); ++i) {
        if (!own[i].part)
            continue;
        float value[4] = {};
        clips[std::size_t(clip)].nodeTracks[i].read(time, value);
        std::copy_n(value + own[i].first, own[i].count, own[i].part(poses[std::size_t(own[i].bone)]));
    }
}

Skeletons::~Skeletons() {
    for (const Entry& entry : entries)
        delete entry.data;
}

const SkeletonData* Skeletons::find(std::string_view name) {
    for (const Entry& entry : entries)
        if (entry.name == name)
            return entry.data;
    const std::string file = "skeletons/" + std::string(name) + ".xml";
    SkeletonData* data = nullptr;
    if (std::string text; Files::current().read("content/" + file, text)) {
        data = new SkeletonData(std::move(text), file);
        if (!data->good()) {
            logError("{}: no bone", file);
            delete data;
            data = nullptr;
        }
    }
    // A failure is stored as null, so the file is tried and logged once. The entries hold
    // pointers, so figures handed out earlier stay valid when the vector grows.
    entries.push_back({std::string(name), data});
    return data;
}
