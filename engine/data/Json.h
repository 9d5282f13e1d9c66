#pragma once
#include <string>
#include <vector>

// A JSON value. Reading is lenient: a number can be read as a text and the reverse, and a missing value reads as the
// default. Objects keep the order of their keys, and numbers the text with which they were written.
class Json {
public:
    enum Kind { None, Flag, Number, Text, List, Object };
    Json() = default;
    Json(bool value) : kind(Flag), scalar(value ? "true" : "false") {}
    Json(int value);
    Json(long long value);
    Json(double value);
    Json(std::string_view value) : kind(Text), scalar(value) {}
    Json(const char* value) : Json(std::string_view(value)) {}
    Json(const std::string& value) : Json(std::string_view(value)) {}
    static Json list() {
        Json json;
        json.kind = List;
        return json;
    }
    static Json object() {
        Json json;
        json.kind = Object;
        return json;
    }

    static bool read(std::string_view text, Json& into, std::string* error = nullptr);  // false if it is damaged; `into` is then unchanged
    std::string write(bool onlyAscii = false) const;                                    // onlyAscii: writes other characters as \uXXXX

    Kind kind = None;
    explicit operator bool() const { return kind != None; }
    const Json& operator[](std::string_view key) const;  // of kind None if there is no such key
    const Json& operator[](int index) const;
    bool has(std::string_view key) const;  // also when its value is null
    int size() const { return int(items.size()); }
    const std::string& keyAt(int index) const { return keys.at(std::size_t(index)); }

    const std::string& text() const { return scalar; }   // of a number, too; empty for None, lists and objects
    std::string text(std::string_view otherwise) const;  // `otherwise` if it is missing
    int integer(int otherwise = 0) const;                // of "12" and 12.7, too
    long long longInteger(long long otherwise = 0) const;
    float real(float otherwise = 0) const;
    bool flag(bool otherwise = false) const;  // true, "true", any number but 0

    Json& with(std::string_view key, Json value) & {
        set(key, std::move(value));
        return *this;
    }
    Json&& with(std::string_view key, Json value) && {
        set(key, std::move(value));
        return std::move(*this);
    }
    void set(std::string_view key, Json value);  // replaces the value of that key; makes this an object
    void add(Json value);                        // makes this a list
private:
    friend struct JsonReader;
    std::string scalar;
    std::vector<std::string> keys;
    std::vector<Json> items;
};
