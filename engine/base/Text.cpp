#include "engine/base/Text.h"
#include "engine/base/Fault.h"
#include <charconv>
#include <cmath>
#include <fmt/format.h>
#include <iterator>

template <class V> static void writeOne(std::string& into, std::string_view mark, const V& value) {
    fmt::vformat_to(std::back_inserter(into), fmt::string_view(mark.data(), mark.size()), fmt::make_format_args(value));
}

// Each placeholder is formatted separately, which needs no argument list of libfmt.
void writeText(std::string& into, std::string_view pattern, const TextValue* values, int count) {
    const TextValue* const end = values + count;
    while (!pattern.empty()) {
        const std::size_t brace = pattern.find_first_of("{}");
        into.append(pattern.substr(0, brace));
        if (brace == pattern.npos)
            return;
        pattern.remove_prefix(brace);
        if (pattern.size() > 1 && pattern[1] == pattern[0]) {  // {{ and }}
            into += pattern[0];
            pattern.remove_prefix(2);
            continue;
        }
        const std::size_t close = pattern.find('}');
        require(pattern[0] == '{' && close != pattern.npos, "a text whose { and } fit");
        require(values != end, "a value for each {} of a text");
        const std::string_view mark = pattern.substr(0, close + 1);
        const TextValue& value = *values++;
        switch (value.kind) {
        case TextValue::Flag: writeOne(into, mark, value.whole != 0); break;
        case TextValue::Letter: writeOne(into, mark, char(value.whole)); break;
        case TextValue::Whole: writeOne(into, mark, value.whole); break;
        case TextValue::Positive: writeOne(into, mark, value.positive); break;
        case TextValue::Single: writeOne(into, mark, float(value.real)); break;
        case TextValue::Double: writeOne(into, mark, value.real); break;
        case TextValue::Text: writeOne(into, mark, fmt::string_view(value.text.data, value.text.size)); break;
        }
        pattern.remove_prefix(close + 1);
    }
}

std::string minutesText(int seconds) { return textOf("{:02}:{:02}", seconds / 60, seconds % 60); }

std::string_view trimmed(std::string_view text) {
    static constexpr const char* BLANKS = " \t\r\n";
    const std::size_t first = text.find_first_not_of(BLANKS);
    return first == text.npos ? "" : text.substr(first, text.find_last_not_of(BLANKS) - first + 1);
}

std::string lowerCase(std::string_view text) {
    std::string lower(text);
    for (char& letter : lower)
        if (letter >= 'A' && letter <= 'Z')
            letter += 'a' - 'A';
    return lower;
}

template <class V> static V numberOf(std::string_view text, V otherwise) {
    text = trimmed(text);
    if (text.size() > 1 && text[0] == '+' && text[1] != '-')
        text.remove_prefix(1);
    V value;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    return error == std::errc() && end == text.data() + text.size() && std::isfinite(value) ? value : otherwise;  // "nan" and "inf" are read, too
}
int intOf(std::string_view text, int otherwise) { return numberOf(text, otherwise); }
long long longOf(std::string_view text, long long otherwise) { return numberOf(text, otherwise); }
float floatOf(std::string_view text, float otherwise) { return numberOf(text, otherwise); }

Parts::Walk& Parts::Walk::operator++() {
    over = last;
    const std::size_t end = rest.find(mark);
    last = end == rest.npos;
    part = rest.substr(0, end);
    rest.remove_prefix(last ? rest.size() : end + 1);
    return *this;
}

std::vector<std::string_view> Parts::list() const {
    std::vector<std::string_view> parts;
    for (const std::string_view part : *this)
        parts.push_back(part);
    return parts;
}

std::vector<int> Parts::ints(int otherwise) const {
    std::vector<int> numbers;
    for (const std::string_view part : *this)
        numbers.push_back(intOf(part, otherwise));
    return numbers;
}
