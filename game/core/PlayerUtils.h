#pragma once
#include "engine/base/Current.h"
#include <string>

// The saved game by name. Stored values stand in one of four forms, and a value is found only in its own:
//
//     PlayerUtils                 nearly everything: key and value scrambled, the key bound to this installation
//     ScrambledPreferences        key and value scrambled
//     ScrambledValues             the key as it is, the value scrambled
//     Preferences::current()      key and value as they are
//
// All four speak alike. Decoded values are kept, so reading costs a look-up. What a frame saves is on
// disk together when the frame ends, or not at all. A value that is no number reads as 0.
enum class SavedForm { Bound, Scrambled, ScrambledValue, BoundForModules };  // the last is Bound with an id of its own

class SavedValues : public Current<SavedValues> {
public:
    SavedValues();
    ~SavedValues();
    int getInt(SavedForm form, std::string_view key, int otherwise);
    float getFloat(SavedForm form, std::string_view key, float otherwise);
    std::string getText(SavedForm form, std::string_view key, std::string_view otherwise);
    bool has(SavedForm form, std::string_view key);
    void save(SavedForm form, std::string_view key, std::string_view value);
    void save(SavedForm form, std::string_view key, int value);
    void save(SavedForm form, std::string_view key, float value);
    void remove(SavedForm form, std::string_view key);
    std::string keyOf(SavedForm form, std::string_view key) const;  // under which it stands in Preferences
    const std::string& installation() const;                        // the id to which keys are bound at first
    void bindTo(SavedForm form, std::string_view device);           // from now on its keys carry this id; not remembered
private:
    struct Inner;
    Inner* const inner;
};

template <SavedForm form> struct SavedStore {
    static int GetInt(std::string_view key, int defaultValue = 0) { return SavedValues::current().getInt(form, key, defaultValue); }
    static float GetFloat(std::string_view key, float defaultValue = 0) { return SavedValues::current().getFloat(form, key, defaultValue); }
    static std::string GetString(std::string_view key, std::string_view defaultValue = {}) {
        return SavedValues::current().getText(form, key, defaultValue);
    }
    static bool HasKey(std::string_view key) { return SavedValues::current().has(form, key); }
    template <class Value> static void Save(std::string_view key, const Value& value) { SavedValues::current().save(form, key, value); }
    static void Delete(std::string_view key) { SavedValues::current().remove(form, key); }
    static std::string GetKey(std::string_view key) { return SavedValues::current().keyOf(form, key); }
};
struct PlayerUtils : SavedStore<SavedForm::Bound> {
    static void SetFlatform(std::string_view plat) {
        SavedValues::current().bindTo(SavedForm::Bound, plat);
    }  // what was saved before is out of sight
};
struct ScrambledPreferences : SavedStore<SavedForm::Scrambled> {};
struct ScrambledValues : SavedStore<SavedForm::ScrambledValue> {};
