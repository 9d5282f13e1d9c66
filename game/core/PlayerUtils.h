#pragma once
#include "engine/base/Current.h"
#include <string>

// Named values of the saved game. They are stored in one of four forms, and a value is found only in its own:
//
//     PlayerUtils                 nearly everything: key and value scrambled, the key bound to this installation
//     ScrambledPreferences        key and value scrambled
//     ScrambledValues             only the value scrambled
//     Preferences::current()      neither
//
// All four have the same methods. Decoded values are cached, so reading costs a look-up. The changes of one frame are
// written together when it ends, or not at all. A value that isn't a number reads as 0.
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
    std::string keyOf(SavedForm form, std::string_view key) const;  // its key in Preferences
    const std::string& installation() const;                        // the id to which keys are bound at the start
    void bindTo(SavedForm form, std::string_view device);           // binds its keys to another id until the program ends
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
    // Hides what was saved before.
    static void SetFlatform(std::string_view plat) { SavedValues::current().bindTo(SavedForm::Bound, plat); }
};
struct ScrambledPreferences : SavedStore<SavedForm::Scrambled> {};
struct ScrambledValues : SavedStore<SavedForm::ScrambledValue> {};
