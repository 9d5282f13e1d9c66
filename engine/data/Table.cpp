#include "engine/data/Table.h"
#include "engine/base/Logging.h"
#include "engine/data/Budget.h"
#include "engine/data/Files.h"
#include "engine/data/RecordXml.h"
#include <algorithm>
#include <utility>

AnyTable::~AnyTable() {
    if (home)
        std::erase(home->inUse, this);
}

// What parse() found in a text, whose good rows then wait for take().
struct AnyTable::Parsed {
    std::string error;                 // "LINE: what"; empty when the text could be read
    std::vector<std::string> leftOut;  // the same for each broken row
    std::vector<int> keys;             // of the good rows
    int rows = 0;

    // Says what this copy lacks of the packaged one; empty when it lacks nothing.
    std::string lacking(const Parsed& packaged) {
        const std::string cause = leftOut.empty() ? "" : textOf(" (line {})", leftOut.front());
        if (rows == 0 && packaged.rows > 0)
            return "it has no rows" + cause;
        if (packaged.rows > 0 && packaged.keys.empty() && leftOut.size() > packaged.leftOut.size())
            return "it has a broken row" + cause;  // Without keys, nobody can tell whether the game needs that row.
        std::sort(keys.begin(), keys.end());
        for (const int key : packaged.keys)
            if (!std::binary_search(keys.begin(), keys.end(), key))
                return textOf("it lacks the row {}{}", key, cause);
        return {};
    }
};

bool AnyTable::reload() {
    bool good = false;
    if (Tables::present()) {
        Tables& tables = Tables::current();
        if (!home)
            (home = &tables)->inUse.push_back(this);
        readAs = tables.nameFor(name);
        std::string text, file;
        for (int number = 0; !good && tables.copy(readAs, number, text, file); ++number)
            good = readCopy(number, text, file);
    }
    loaded = true;
    if (slots.empty())
        index();  // of the built-in rows
    return good;
}

bool AnyTable::readCopy(int number, std::string_view text, std::string_view file) {
    Parsed packaged;
    if (std::string packagedText; !mayShrink && home->checksDownloads && home->replaced(readAs, number, packagedText)) {
        packaged = parse(packagedText);
        take(false);
    }
    Parsed parsed = parse(text);
    std::string lacking = parsed.error.empty() ? parsed.lacking(packaged) : "";
    if (parsed.error.empty() && lacking.empty() && home->checksDownloads)
        lacking = home->misfit(readAs, number, text);
    if (!lacking.empty())
        take(false);
    else if (finish(parsed, file))
        return true;
    home->damaged(readAs, number, lacking);
    return false;
}

bool AnyTable::read(std::string_view text, std::string_view file) { return finish(parse(text), file); }

AnyTable::Parsed AnyTable::parse(std::string_view text) {
    Type::finish();
    Xml xml;
    if (!xml.read(std::string(text)))
        return {xml.error};
    const std::string record = RecordXml::nameOf(*type);
    const pugi::xml_node root = xml.document.document_element();
    const bool one = root.name() == record;
    if (!one && root.name() != "ArrayOf" + record)
        return {textOf("{}: {} should be ArrayOf{}", xml.line(root), root.name(), record)};
    Parsed parsed;
    RecordXml reader(xml);
    for (pugi::xml_node row = one ? root : root.first_child(); row; row = one ? pugi::xml_node() : row.next_sibling()) {
        if (row.name() != record)
            continue;
        void* place = append();
        if (!reader.record(row, place, *type))
            return {reader.error};
        if (const char* field = broken(place)) {
            if (parsed.leftOut.size() == Budget::BROKEN_ROWS)
                return {textOf("{}: it has more than {} broken rows, as in line {}", xml.line(row), Budget::BROKEN_ROWS, parsed.leftOut.front())};
            parsed.leftOut.push_back(textOf("{}: {} \"{}\" is left out: {} is \"{}\"", xml.line(row), record,
                                            RecordXml::textOfFirstField(place, *type), field, row.child_value(field)));
            dropLast();
            continue;
        }
        if (++parsed.rows > int(Budget::TABLE_ROWS))
            return {textOf("{}: it has more than {} rows", xml.line(row), Budget::TABLE_ROWS)};
        if (const int* key = keyIn(place))
            parsed.keys.push_back(*key);
    }
    return parsed;
}

// Takes the parsed rows if they are good, and logs what is wrong with them.
bool AnyTable::finish(const Parsed& parsed, std::string_view file) {
    const bool again = std::exchange(loaded, true);
    const bool good = parsed.error.empty() && (parsed.rows > 0 || !needsRows);
    for (const std::string& row : parsed.leftOut)
        logWarning("{}:{}", file, row);
    if (!good)
        logError("{}:{}", file, parsed.error.empty() ? "1: there is no " + RecordXml::nameOf(*type) + " in it" : parsed.error);
    take(good);
    if (good || slots.empty())
        index();
    if (good && again)
        for (std::size_t i = 0; i < listeners.size(); ++i)
            listeners[i]->reloaded(*this);
    return good;
}

// Rows by key: open addressing, at most half full.
static std::size_t slotOf(int key) { return std::size_t(unsigned(key) * 2654435769u >> 7); }
void AnyTable::index() {
    std::size_t size = 4;
    while (size < 2 * count())
        size *= 2;
    slots.assign(size, -1);
    for (std::size_t row = 0; row < count(); ++row) {
        if (rowOf(keyOf(row)) >= 0) {
            logWarning("table {}: two rows have the key {}", name, keyOf(row));
            continue;
        }
        std::size_t slot = slotOf(keyOf(row)) & (size - 1);
        while (slots[slot] >= 0)
            slot = (slot + 1) & (size - 1);
        slots[slot] = int(row);
    }
}
int AnyTable::rowOf(int key) const {
    const std::size_t mask = slots.size() - 1;
    for (std::size_t slot = slotOf(key) & mask;; slot = (slot + 1) & mask) {
        const int row = slots[slot];
        if (row < 0 || keyOf(std::size_t(row)) == key)
            return row;
    }
}

Tables::~Tables() {
    for (AnyTable* table : inUse)
        table->home = nullptr;
}
void Tables::reload(std::string_view name) {
    for (std::size_t i = 0; i < inUse.size(); ++i)  // a listener may read further tables
        if (inUse[i]->readAs == name)
            inUse[i]->reload();
}
bool Tables::copy(const std::string& name, int number, std::string& text, std::string& file) {
    file = "content/tables/" + name + ".xml";
    return number == 0 && Files::present() && Files::current().read(file, text);
}
bool Tables::replaced(const std::string&, int, std::string&) { return false; }
std::string Tables::misfit(const std::string&, int, std::string_view) { return {}; }
void Tables::damaged(const std::string&, int, const std::string&) {}
