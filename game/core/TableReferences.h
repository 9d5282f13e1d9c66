#pragma once
#include <string>
#include <vector>

// How the tables refer to each other, as content/table_references.txt says. It judges a newer copy of a table before the game
// uses it: a level that names a mission which doesn't exist could never be won.
class TableReferences {
public:
    TableReferences();

    // Says which reference `xml`, a new copy of `table`, would break. Empty if it fits the other tables as they are on
    // this device.
    std::string misfit(std::string_view table, std::string_view xml) const;
    std::vector<std::string> referrersOf(std::string_view table) const;

private:
    struct Reference {
        std::string table, field;
        int column = 0;  // of an entry such as "2_100"
        std::string target, key;
        bool needed = false;  // 0 and less don't stand for "nothing"
    };
    // Fields that together tell the rows of a table without a key apart.
    struct Identity {
        std::string table;
        std::vector<std::string> fields;
    };

    std::vector<Reference> references;
    std::vector<Identity> identities;
};
