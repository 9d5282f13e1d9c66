/*
 * Builds, queries and writes trees of JSON values. For reading, the library's parser sends events
 * to JsonReader, which puts each value into the list or object opened last; the caller gets the
 * tree only if the whole text was good. Scalars are held as text whatever their kind, so the
 * number getters parse on each call and write() can emit numbers and flags as they stand. In an
 * object, a key and its value have the same index in two parallel vectors.
 */
#include "engine/data/Json.h"
#include "engine/base/Text.h"
#include "engine/data/Budget.h"
#include <algorithm>
#include <climits>
#include <cmath>
#include <nlohmann/json.hpp>

static const Json NONE;

// Builds the tree from the parser's events.
struct JsonReader {
    // The lists and objects not yet closed, outermost first. The pointers stay valid because only
    // the innermost one gets new items: the vectors in which the open ones lie don't grow before
    // these are closed.
    std::vector<Json*> open;
    Json root;
    std::string error;
    std::size_t count = 0;

    // Counts each value, lists and objects included, but not keys. An event that returns false
    // stops the parser, and `error` then says why.
    bool fits() {
        if (++count > Budget::JSON_VALUES)
            error = textOf("it has more than {} values", Budget::JSON_VALUES);
        return error.empty();
    }
    // The slot for the next value: the root if nothing is open, else a new last item of the
    // innermost list or object.
    Json* place() { return open.empty() ? &root : &open.back()->items.emplace_back(); }
    bool put(Json value) {
        if (!fits())
            return false;
        *place() = std::move(value);
        return true;
    }
    bool begin(Json value) {
        if (!fits())
            return false;
        // The depth is limited because write() and the destruction of a tree recurse once per
        // level.
        if (open.size() == Budget::DEEPEST) {
            error = "too many lists in lists";
            return false;
        }
        Json* at = place();
        *at = std::move(value);
        open.push_back(at);
        return true;
    }
    Json number(std::string text) {
        Json json;
        json.kind = Json::Number;
        json.scalar = std::move(text);
        return json;
    }

    bool null() { return put({}); }
    bool boolean(bool value) { return put(value); }
    bool number_integer(long value) { return put(number(std::to_string(value))); }
    bool number_unsigned(unsigned long value) { return put(number(std::to_string(value))); }
    // Keeps the text and ignores the parsed double, so that 1.10 is written as 1.10 again.
    bool number_float(double, const std::string& text) { return put(number(text)); }
    bool string(std::string& value) { return put(std::string_view(value)); }
    bool binary(std::vector<std::uint8_t>&) { return false; }
    bool start_object(std::size_t) { return begin(Json::object()); }
    // A key arrives before its value. The value's own event then adds the item at the same index.
    bool key(std::string& name) {
        open.back()->keys.push_back(std::move(name));
        return true;
    }
    bool end_object() {
        open.pop_back();
        return true;
    }
    bool start_array(std::size_t) { return begin(Json::list()); }
    bool end_array() {
        open.pop_back();
        return true;
    }
    bool parse_error(std::size_t, const std::string&, const nlohmann::json::exception& fault) {
        error = fault.what();
        return false;
    }
};

// `error` is set only on failure, by the parser or by one of the reader's limits.
bool Json::read(std::string_view text, Json& into, std::string* error) {
    JsonReader reader;
    const bool good = nlohmann::json::sax_parse(text, &reader);
    if (good)
        into = std::move(reader.root);
    else if (error)
        *error = reader.error;
    return good;
}

Json::Json(int value) : Json((long long)value) {}
Json::Json(long long value) : kind(Number), scalar(std::to_string(value)) {}
// JSON can't express infinity or NaN, so these become 0.
Json::Json(double value) : kind(Number), scalar(std::isfinite(value) ? textOf("{}", value) : "0") {}

const Json& Json::operator[](std::string_view key) const {
    for (std::size_t i = keys.size(); i-- > 0;)  // of two with one key the last counts
        if (keys[i] == key)
            return items[i];
    return NONE;
}
bool Json::has(std::string_view key) const { return std::ranges::find(keys, key) != keys.end(); }
const Json& Json::operator[](int index) const { return index >= 0 && index < size() ? items[std::size_t(index)] : NONE; }

std::string Json::text(std::string_view otherwise) const { return kind == None ? std::string(otherwise) : scalar; }
long long Json::longInteger(long long otherwise) const {
    // LLONG_MIN marks a text that is no whole number. One such as "12.7" is then read as a
    // floating value and cut to 12.
    if (const long long whole = longOf(scalar, LLONG_MIN); whole != LLONG_MIN)
        return whole;
    const double real = floatOf(scalar, NAN);
    // Casting a double beyond the range of long long is undefined, hence the bound. NaN fails the
    // comparison as well and gives `otherwise`.
    return std::abs(real) < 9e18 ? (long long)real : otherwise;
}
int Json::integer(int otherwise) const {
    const long long value = longInteger(otherwise);
    // 3000000000 fits a long long but no int, and gives `otherwise` instead of a wrapped number.
    return value >= INT_MIN && value <= INT_MAX ? int(value) : otherwise;
}
float Json::real(float otherwise) const { return floatOf(scalar, otherwise); }
bool Json::flag(bool otherwise) const {
    if (scalar == "true" || scalar == "false")
        return scalar == "true";
    const float number = floatOf(scalar, NAN);
    // Only NaN differs from itself; here it means that the text is no number.
    return number == number ? number != 0 : otherwise;
}

static std::string quoted(const std::string& text, bool onlyAscii) {
    // Bytes that aren't valid UTF-8 are replaced; by default the library would throw an exception.
    return nlohmann::json(text).dump(-1, ' ', onlyAscii, nlohmann::json::error_handler_t::replace);
}
std::string Json::write(bool onlyAscii) const {
    if (kind == None)
        return "null";
    if (kind == Text)
        return quoted(scalar, onlyAscii);
    if (kind != List && kind != Object)
        return scalar;
    std::string text(1, kind == List ? '[' : '{');
    for (std::size_t i = 0; i < items.size(); ++i) {
        if (i)
            text += ',';
        if (kind == Object)
            (text += quoted(keys[i], onlyAscii)) += ':';
        text += items[i].write(onlyAscii);
    }
    return text += kind == List ? ']' : '}';
}

void Json::set(std::string_view key, Json value) {
    kind = Object;
    for (std::size_t i = 0; i < keys.size(); ++i)
        if (keys[i] == key) {
            items[i] = std::move(value);
            return;
        }
    keys.emplace_back(key);
    items.push_back(std::move(value));
}
void Json::add(Json value) {
    kind = List;
    items.push_back(std::move(value));
}
