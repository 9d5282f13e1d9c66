#include "game/core/TableReferences.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/Xml.h"
#include "game/core/FileUtil.h"
#include <algorithm>
#include <set>

static constexpr const char* RULES = "content/table_references.txt";

static std::vector<std::string> wordsOf(std::string_view text, char mark) {
    std::vector<std::string> words;
    for (const std::string_view word : Parts(text, mark))
        if (!word.empty())
            words.emplace_back(word);
    return words;
}

TableReferences::TableReferences() {
    for (const std::string& line : wordsOf(Files::current().text(RULES), '\n')) {
        const std::vector<std::string> words = wordsOf(std::string_view(line).substr(0, line.find('#')), ' ');
        if (words.size() == 5 && (words[2] == "->" || words[2] == "=>")) {
            for (const std::string& table : wordsOf(words[0], ','))
                for (const std::string& field : wordsOf(words[1], ',')) {
                    const std::size_t colon = std::min(field.find(':'), field.size());
                    references.push_back({table, field.substr(0, colon), colon < field.size() ? intOf(field.substr(colon + 1)) : 0, words[3],
                                          words[4], words[2] == "=>"});
                }
        } else if (words.size() == 3 && words[1] == "keeps") {
            for (const std::string& table : wordsOf(words[0], ','))
                identities.push_back({table, wordsOf(words[2], '+')});
        } else if (!words.empty())
            logError("{}: \"{}\" can't be read", RULES, line);
    }
}

// --- Reading tables without knowing their records ---

static pugi::xpath_node_set fieldsNamed(const Xml& table, const std::string& field) { return table.document.select_nodes(("//" + field).c_str()); }

// "2_100,1_5#3_1;4_2" holds 2, 1, 3 and 4 in column 0.
static std::set<int> idsIn(const Xml& table, const std::string& field, int column) {
    std::set<int> ids;
    for (const pugi::xpath_node& found : fieldsNamed(table, field)) {
        std::string text = found.node().child_value();
        std::ranges::replace_if(text, [](char mark) { return mark == '#' || mark == ';'; }, ',');
        for (const std::string& entry : wordsOf(text, ','))
            if (const std::vector<std::string> numbers = wordsOf(entry, '_'); column < int(numbers.size()))
                ids.insert(intOf(numbers[std::size_t(column)]));
    }
    return ids;
}

// A download that has dropped a packaged row is refused, so those count in any case.
static std::set<int> keysOf(const std::string& table, const std::string& key) {
    const std::string name = FileUtil::CheckReplaceFile(table);
    std::set<int> keys;
    for (const std::string& file : {FileUtil::packaged(name), FileUtil::downloaded(name)})
        if (Xml copy; copy.read(VexTool::DecryptFile(file)))
            keys.merge(idsIn(copy, key, 0));
    return keys;
}

// Such as "levelId 2, id 0". A field that a row leaves out is 0.
static std::set<std::string> rowNames(const Xml& table, const std::vector<std::string>& fields) {
    std::set<std::string> names;
    for (const pugi::xpath_node& first : fieldsNamed(table, fields.at(0))) {
        std::string name;
        for (const std::string& field : fields)
            name += textOf("{}{} {}", name.empty() ? "" : ", ", field, intOf(first.node().parent().child_value(field.c_str())));
        names.insert(name);
    }
    return names;
}

// --- Judging ---

std::string TableReferences::misfit(std::string_view table, std::string_view xml) const {
    Xml copy;
    if (!copy.read(std::string(xml)))
        return copy.error;
    for (const Reference& reference : references) {
        if (reference.table != table)
            continue;
        const std::set<int> keys = reference.target == table ? idsIn(copy, reference.key, 0) : keysOf(reference.target, reference.key);
        for (const int id : idsIn(copy, reference.field, reference.column))
            if ((id > 0 || reference.needed) && !keys.contains(id))
                return textOf("{} names the row {}, which {} lacks", reference.field, id, reference.target);
        for (const pugi::xml_node row : copy.document.document_element())
            if (reference.needed && !*row.child_value(reference.field.c_str()))
                return textOf("{} is missing (line {})", reference.field, copy.line(row));
    }
    for (const Identity& identity : identities)
        if (Xml packaged; identity.table == table && packaged.read(VexTool::DecryptFile(FileUtil::packaged(table)))) {
            const std::set<std::string> kept = rowNames(copy, identity.fields);
            for (const std::string& name : rowNames(packaged, identity.fields))
                if (!kept.contains(name))
                    return "it lacks the row with " + name;
        }
    return {};
}

std::vector<std::string> TableReferences::referrersOf(std::string_view table) const {
    std::vector<std::string> tables;
    for (const Reference& reference : references)
        if (reference.target == table && reference.table != table && !std::ranges::count(tables, reference.table))
            tables.push_back(reference.table);
    return tables;
}
