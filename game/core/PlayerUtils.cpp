#include "game/core/PlayerUtils.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/base/TextMap.h"
#include "engine/data/Preferences.h"
#include "game/core/MD5Code.h"

static constexpr const char* DEVICE_KEY = "imei";
static constexpr int FORMS = 4;

namespace {
// A decoded value. `place` is its key in Preferences.
struct Value {
    std::string place, text;
    int whole = 0;
    float real = 0;
    bool there = false;
};
}  // namespace

struct SavedValues::Inner {
    std::string installation;
    std::string device, modulesDevice;  // part of every bound key, so that a copied save is useless elsewhere
    TextMap<Value> values[FORMS];

    // While both bound forms have the same id, they name the same values and must share the decoded ones.
    auto& valuesOf(SavedForm form) { return values[int(form == SavedForm::BoundForModules && modulesDevice == device ? SavedForm::Bound : form)]; }
    std::string placeOf(SavedForm form, std::string_view key) const {
        switch (form) {
        case SavedForm::Bound: return MD5Code::Encode(std::string(key) + device);
        case SavedForm::BoundForModules: return MD5Code::Encode(std::string(key) + modulesDevice);
        case SavedForm::Scrambled: return MD5Code::Encode(key);
        default: return std::string(key);
        }
    }
    static void take(Value& value, std::string text) {
        value.text = std::move(text);
        value.whole = intOf(value.text);
        value.real = floatOf(value.text);
        value.there = true;
    }
    Value& at(SavedForm form, std::string_view key) {
        auto& all = valuesOf(form);
        if (const auto found = all.find(key); found != all.end())
            return found->second;
        Value& value = all[std::string(key)];
        value.place = placeOf(form, key);
        if (const std::string* stored = Preferences::current().find(value.place))
            take(value, MD5Code::Decode(*stored));
        return value;
    }
    void put(SavedForm form, std::string_view key, std::string text) {
        Value& value = at(form, key);
        if (value.there && value.text == text)
            return;
        Preferences::current().setText(value.place, MD5Code::Encode(text));
        take(value, std::move(text));
    }
};

// The id to which the save is bound is made once and then kept.
static std::string deviceOf(Preferences& preferences) {
    std::string device = preferences.getText(DEVICE_KEY);
    if (device.empty())
        preferences.setText(DEVICE_KEY, device = textOf("{:016x}", Random::current().bits()));
    preferences.setInt("hasSearched", 1);
    return device;
}

SavedValues::SavedValues() : inner(new Inner) { inner->device = inner->modulesDevice = inner->installation = deviceOf(Preferences::current()); }
SavedValues::~SavedValues() { delete inner; }

int SavedValues::getInt(SavedForm form, std::string_view key, int otherwise) {
    const Value& value = inner->at(form, key);
    return value.there ? value.whole : otherwise;
}
float SavedValues::getFloat(SavedForm form, std::string_view key, float otherwise) {
    const Value& value = inner->at(form, key);
    return value.there ? value.real : otherwise;
}
std::string SavedValues::getText(SavedForm form, std::string_view key, std::string_view otherwise) {
    const Value& value = inner->at(form, key);
    return value.there ? value.text : std::string(otherwise);
}
bool SavedValues::has(SavedForm form, std::string_view key) { return inner->at(form, key).there; }
void SavedValues::save(SavedForm form, std::string_view key, std::string_view value) { inner->put(form, key, std::string(value)); }
void SavedValues::save(SavedForm form, std::string_view key, int value) { inner->put(form, key, std::to_string(value)); }
void SavedValues::save(SavedForm form, std::string_view key, float value) { inner->put(form, key, textOf("{:.7g}", value)); }
void SavedValues::remove(SavedForm form, std::string_view key) {
    Value& value = inner->at(form, key);
    value.there = false;
    Preferences::current().remove(value.place);
}
std::string SavedValues::keyOf(SavedForm form, std::string_view key) const { return inner->placeOf(form, key); }
const std::string& SavedValues::installation() const { return inner->installation; }
void SavedValues::bindTo(SavedForm form, std::string_view device) {
    (form == SavedForm::Bound ? inner->device : inner->modulesDevice) = device;
    for (const SavedForm bound : {SavedForm::Bound, SavedForm::BoundForModules})
        inner->values[int(bound)].clear();
}
