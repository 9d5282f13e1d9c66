#include "engine/data/Table.h"
#include "engine/base/Logging.h"
#include "engine/data/Files.h"
#include "engine/data/RecordXml.h"
#include <algorithm>

AnyTable::~AnyTable() {
    if (home)
        std::erase(home->inUse, this);
}

bool AnyTable::reload() {
    bool good = false;
    if (Tables::present()) {
        Tables& tables = Tables::current();
        if (!home)
            (home = &tables)->inUse.push_back(this);
        readAs = tables.nameFor(name);
        std::string text, file;
        for (int number = 0; !good && tables.copy(readAs, number, text, file); ++number) {
            good = read(text, file);
            if (!good)
                tables.damaged(readAs, number);
        }
    }
    loaded = true;
    if (slots.empty())
        index();  // of the built-in rows
    return good;
}

bool AnyTable::read(std::string_view text, std::string_view file) {
    Type::finish();
    const bool again = loaded;
    loaded = true;
    Xml xml;
    RecordXml reader(xml);
    const std::string record = RecordXml::nameOf(*type);
    bool good = xml.read(std::string(text));
    if (good) {
        const pugi::xml_node root = xml.document.document_element();
        const bool one = root.name() == record;
        int kept = 0;
        good = one || root.name() == "ArrayOf" + record;
        if (!good)
            reader.error = textOf("{}: {} should be ArrayOf{}", xml.line(root), root.name(), record);
        for (pugi::xml_node row = one ? root : root.first_child(); good && row; row = one ? pugi::xml_node() : row.next_sibling()) {
            if (row.name() != record)
                continue;
            void* place = append();
            good = reader.record(row, place, *type);
            ++kept;
            if (const char* field = good ? broken(place) : nullptr) {
                logWarning("{}:{}: {} \"{}\" is left out: {} is \"{}\"", file, xml.line(row), record, RecordXml::textOfFirstField(place, *type),
                           field, row.child_value(field));
                dropLast();
                --kept;
            }
        }
        if (good && needsRows && kept == 0) {
            reader.error = textOf("{}: there is no {} in it", xml.line(root), record);
            good = false;
        }
    }
    if (!good)
        logError("{}:{}", file, xml.error.empty() ? reader.error : xml.error);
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
void Tables::damaged(const std::string&, int) {}
