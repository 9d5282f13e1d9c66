/*
 * Turns the text of a clips document into Clip objects. The constructor parses it and sends each
 * clip element through readClip, which has readKeys gather the clip's own keys and those of its
 * node elements. From there each attribute of a key except its time and way goes to addValue,
 * which finds or starts the track for that path and field. Slopes come last, as they need finished
 * tracks. Mistakes are logged and reading goes on.
 */
#include "engine/draw/ClipText.h"
#include "engine/base/Logging.h"
#include "engine/data/Xml.h"
#include "engine/scene/Description.h"
#include <algorithm>

using Key = Clip::Key;
using Track = Clip::NodeTrack;
constexpr const char* namesOf(Key::Way) { return "smooth straight in out back jump"; }

namespace {
class ClipText {
public:
    ClipText(std::string text, const std::string& file);
    std::vector<Clip> clips;

private:
    void readClip(pugi::xml_node element);
    void readKeys(pugi::xml_node parent, const std::string& path, Clip& clip);
    void addValue(pugi::xml_node element, pugi::xml_attribute attribute, Key key, const std::string& path, Clip& clip);
    void error(pugi::xml_node element, const std::string& what) { logError("{}:{}: {}", file, xml.line(element), what); }
    template <class V> bool read(pugi::xml_node element, const char* name, V& into);
    // A reference, so the string must outlive this object; readClipText uses both within one
    // expression.
    const std::string& file;
    Xml xml;
};

ClipText::ClipText(std::string text, const std::string& file) : file(file) {
    if (!xml.read(std::move(text)))
        logError("{}:{}", file, xml.error);
    else
        for (pugi::xml_node element : xml.document.document_element().children("clip"))
            readClip(element);
}

// Answers whether the attribute is there, even if its value was bad. So a key with an unreadable
// time gets one message, and not a second one about a missing time. Without the attribute, `into`
// keeps what it had.
template <class V> bool ClipText::read(pugi::xml_node element, const char* name, V& into) {
    const pugi::xml_attribute attribute = element.attribute(name);
    const Kind& kind = kindOf(&into);
    if (attribute && !kind.read(&into, attribute.value()))
        error(element, std::string(name) + "=\"" + attribute.value() + "\" should be " + kind.what);
    return !attribute.empty();
}

// How fast a curve passes a key between two others without overshooting.
static float slopeBetween(float before, float after) { return before * after > 0 ? 2 * before * after / (before + after) : 0; }
static void findSlopes(Track& track, bool loop) {
    auto& keys = track.keys;
    // The division relies on addValue, which refuses a key that is not later than the one before.
    auto rise = [&](std::size_t i, int n) { return (keys[i].value[n] - keys[i - 1].value[n]) / (keys[i].time - keys[i - 1].time); };
    for (int n = 0; n < track.width && keys.size() > 1; ++n) {
        // Inner keys only. The first and the last have a neighbour on one side and keep the slope
        // they came with, unless the clip loops.
        for (std::size_t i = 1; i + 1 < keys.size(); ++i)
            keys[i].slope[n] = slopeBetween(rise(i, n), rise(i + 1, n));
        // In a loop the last key and the first are the same moment if their values agree, so both
        // get one slope, from the last stretch and the first.
        if (loop && keys.front().value[n] == keys.back().value[n])
            keys.front().slope[n] = keys.back().slope[n] = slopeBetween(rise(keys.size() - 1, n), rise(1, n));
    }
}

void ClipText::readClip(pugi::xml_node element) {
    Clip clip;
    clip.name = element.attribute("name").value();
    read(element, "end", clip.end);
    readKeys(element, "", clip);
    for (pugi::xml_node node : element.children("node"))
        readKeys(node, node.attribute("path").value(), clip);
    // Read after all keys, so that it replaces the length which readKeys has grown to the latest
    // key.
    read(element, "seconds", clip.length);
    for (Track& track : clip.nodeTracks)
        findSlopes(track, clip.end == ClipEnd::Loop);
    // Either mistake is only logged; the clip is added all the same.
    if (clip.name.empty() || clip.nodeTracks.empty())
        error(element, clip.name.empty() ? "a clip without a name" : "clip \"" + clip.name + "\" has no key");
    clips.push_back(std::move(clip));
}

void ClipText::readKeys(pugi::xml_node parent, const std::string& path, Clip& clip) {
    for (pugi::xml_node element : parent.children("key")) {
        Key key{};
        if (!read(element, "time", key.time))
            error(element, "a key without a time");
        read(element, "way", key.way);
        clip.length = max(clip.length, key.time);
        // addValue takes the key by value, so each attribute fills a copy of its own with the same
        // time and way.
        for (pugi::xml_attribute attribute : element.attributes())
            if (const std::string_view name = attribute.name(); name != "time" && name != "way")
                addValue(element, attribute, key, path, clip);
    }
}

// A colour, or up to four numbers; answers how many
static int readNumbers(std::string_view text, float (&value)[4]) {
    Colour colour;
    if (text.starts_with('#') && kindOf(&colour).read(&colour, text)) {
        // Relies on the four parts of a colour lying one after another as floats, from r on.
        std::copy_n(&colour.r, 4, value);
        return 4;
    }
    int count = 0;
    for (; !text.empty(); ++count) {
        const std::string_view word = text.substr(0, text.find(' '));
        // A fifth word or one that is no number makes the whole text invalid. Empty text also ends
        // with 0, which addValue reports.
        if (count == 4 || !kindOf(value).read(&value[count], word))
            return 0;
        // Drops the word and the blank behind it; the last word has none, hence the min.
        text.remove_prefix(min(word.size() + 1, text.size()));
    }
    return count;
}

void ClipText::addValue(pugi::xml_node element, pugi::xml_attribute attribute, Key key, const std::string& path, Clip& clip) {
    const std::string_view field = attribute.name();
    int width = readNumbers(attribute.value(), key.value);
    // One number scales all three axes: "0.5" is stored as 0.5 0.5 0.5.
    if (field == "scale" && width == 1) {
        key.value[1] = key.value[2] = key.value[0];
        width = 3;
    }
    if (!width) {
        error(element, std::string(field) + "=\"" + attribute.value() + "\" should be up to four numbers, or a colour");
        return;
    }
    auto same = [&](const Track& track) { return track.path == path && track.field == field; };
    auto track = std::find_if(clip.nodeTracks.begin(), clip.nodeTracks.end(), same);
    // The first value of a field starts its track and settles the width that later keys must have.
    if (track == clip.nodeTracks.end())
        track = clip.nodeTracks.insert(track, {path, std::string(field), width, {}});
    if (width != track->width)
        error(element, std::string(field) + " has " + std::to_string(track->width) + " numbers in the key before");
    else if (!track->keys.empty() && track->keys.back().time >= key.time)
        error(element, "a key that is not later than the one before");
    else
        track->keys.push_back(key);
}
}  // namespace

// The list is a member of a temporary, so it is moved out and not copied.
std::vector<Clip> readClipText(std::string text, const std::string& file) { return ClipText(std::move(text), file).clips; }
