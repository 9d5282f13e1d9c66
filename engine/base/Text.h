#pragma once
#include <string>
#include <vector>

// String formatting: textOf("{} / {}", done, target), textOf("{:02}:{:02}", minutes, seconds).
// The placeholders are those of libfmt. The decimal point is always ".", whatever the locale.

// One argument of a format: a number, a flag or a string. It doesn't own the string.
class TextValue {
public:
    TextValue(bool value) : kind(Flag), whole(value) {}
    TextValue(char value) : kind(Letter), whole(value) {}
    TextValue(int value) : kind(Whole), whole(value) {}
    TextValue(unsigned value) : kind(Whole), whole(value) {}
    TextValue(long value) : kind(Whole), whole(value) {}
    TextValue(long long value) : kind(Whole), whole(value) {}
    TextValue(unsigned long value) : kind(Positive), positive(value) {}
    TextValue(unsigned long long value) : kind(Positive), positive(value) {}
    TextValue(float value) : kind(Single), real(value) {}
    TextValue(double value) : kind(Double), real(value) {}
    TextValue(const char* value) : TextValue(std::string_view(value ? value : "")) {}
    TextValue(std::string_view value) : kind(Text), text{value.data(), value.size()} {}
    TextValue(const std::string& value) : TextValue(std::string_view(value)) {}

private:
    friend void writeText(std::string& into, std::string_view pattern, const TextValue* values, int count);
    enum Kind : char { Flag, Letter, Whole, Positive, Single, Double, Text } kind;
    union {
        long long whole;
        unsigned long long positive;
        double real;
        struct {
            const char* data;
            std::size_t size;
        } text;
    };
};

void writeText(std::string& into, std::string_view pattern, const TextValue* values, int count);

template <class... V> std::string textOf(std::string_view pattern, const V&... values) {
    std::string text;
    const TextValue list[] = {TextValue(values)..., TextValue(0)};
    writeText(text, pattern, list, sizeof...(values));
    return text;
}
// The same into a text that is kept: no allocation once it is long enough.
template <class... V> void setText(std::string& text, std::string_view pattern, const V&... values) {
    text.clear();
    const TextValue list[] = {TextValue(values)..., TextValue(0)};
    writeText(text, pattern, list, sizeof...(values));
}

std::string minutesText(int seconds);             // "02:05", for countdowns; the minutes may pass 59
std::string_view trimmed(std::string_view text);  // without the blanks and line ends around it
std::string lowerCase(std::string_view text);     // only ASCII letters change

// The whole text as a number; `otherwise` when it isn't one. Blanks around it are allowed.
int intOf(std::string_view text, int otherwise = 0);
long long longOf(std::string_view text, long long otherwise = 0);
float floatOf(std::string_view text, float otherwise = 0);

// Splits a string at a separator: "1,2,3" has three parts, "" has one empty part. The views point into `text`.
class Parts {
public:
    Parts(std::string_view text, char mark) : text(text), mark(mark) {}
    struct Walk {
        std::string_view part, rest;
        char mark;
        bool last = false, over = false;  // no part follows this one; it has been passed
        std::string_view operator*() const { return part; }
        Walk& operator++();
        bool operator!=(const Walk&) const { return !over; }
    };
    Walk begin() const { return ++Walk{{}, text, mark}; }
    Walk end() const { return {{}, {}, mark}; }
    std::vector<std::string_view> list() const;
    std::vector<int> ints(int otherwise = 0) const;  // one for each part; `otherwise` for a part that isn't a number

private:
    std::string_view text;
    char mark;
};
