#include "engine/sound/Sounds.h"
#include "engine/base/Allocations.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/scene/Description.h"
#include "engine/sound/Audio.h"
#include "engine/sound/Sound.h"
#include <algorithm>
#include <utility>

static const std::string NO_NAME;

float SoundClip::length() const { return sound ? sound->length : 0; }
const std::string& SoundClip::name() const { return sound ? sound->name : NO_NAME; }

static bool readClip(void* field, std::string_view name) {
    *static_cast<SoundClip*>(field) = name.empty() || name == "-" || !Sounds::present() ? SoundClip() : Sounds::current().find(name);
    return true;
}
const Kind& kindOf(const SoundClip*) {
    static const Kind kind{Kind::Value, "the name of a sound",
                           readClip,    nullptr,
                           nullptr,     nullptr,
                           nullptr,     [](const void* field, std::string& into) { into += static_cast<const SoundClip*>(field)->name(); }};
    return kind;
}

template <class Number> static Number littleEndian(std::string_view bytes, std::size_t at) {
    Number value = 0;
    for (std::size_t i = sizeof value; i-- > 0;)
        value = Number(value << 8 | static_cast<unsigned char>(bytes[at + i]));
    return value;
}
float oggLength(std::string_view bytes) {
    const std::size_t start = bytes.substr(0, 200).find("\x01vorbis"), last = bytes.rfind("OggS");
    if (!bytes.starts_with("OggS") || start == bytes.npos || start + 16 > bytes.size() || last + 14 > bytes.size())
        return 0;
    const std::uint32_t rate = littleEndian<std::uint32_t>(bytes, start + 12);
    const std::uint64_t samples = littleEndian<std::uint64_t>(bytes, last + 6);
    const double seconds = rate ? double(samples) / rate : 0;
    return seconds < 3600 ? float(seconds) : 0;
}

Sounds::Sounds() = default;
Sounds::~Sounds() {
    for (Sound* sound : list) {
        if (Audio::present())
            Audio::current().forget(*sound);
        delete sound;
    }
}
Sound& Sounds::entry(std::string_view name) {
    const auto at = std::lower_bound(list.begin(), list.end(), name, [](const Sound* sound, std::string_view name) { return sound->name < name; });
    if (at != list.end() && (*at)->name == name)
        return **at;
    Allocations::noteUnsteady();
    Sound& sound = **list.insert(at, new Sound);
    sound.name = name;
    sound.file = textOf("art/sounds/{}.ogg", name);
    std::string bytes;
    const bool there = Files::current().read(sound.file, bytes);
    sound.length = oggLength(bytes);
    if (sound.length == 0)
        logWarning("{} is {}", sound.file, there ? "damaged" : "missing");
    findTakes(sound);
    return sound;
}
void Sounds::findTakes(Sound& sound) {
    sound.takes = {&sound};
    for (std::string name; Files::current().exists(textOf("art/sounds/{}.ogg", name = textOf("{}~{}", sound.name, sound.takes.size() + 1)));)
        sound.takes.push_back(&entry(name));
}
SoundClip Sounds::find(std::string_view name) {
    if (name.starts_with("Sound/"))
        name.remove_prefix(6);
    Sound& sound = entry(name);
    if (sound.length == 0)
        return nullptr;
    for (Sound* take : sound.takes) {
        take->wanted = true;
        if (Audio::present() && sound.decodedAhead())
            Audio::current().prepare(*take);
    }
    return &sound;
}
void Sounds::releaseUnused() {
    for (Sound* sound : list)
        if (!std::exchange(sound->wanted, false) && Audio::present() && !Audio::current().hasVoice(*sound))
            Audio::current().forget(*sound);
}
