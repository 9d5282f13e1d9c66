#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"

// One table that stands in for another in this edition.
struct ReplaceCfgItem {
    std::string oriFileName, replacedFileName;
    bool enable = true;
    std::vector<std::string> channels;  // not looked at
    static void describe(Description<ReplaceCfgItem>& d);
};

// Finds the texts of all tables: a downloaded copy wins over the packaged one; a damaged download is
// deleted. A packaged or downloaded text may be wrapped, that is, scrambled with a small head.
class GameTables : public Tables {
protected:
    std::string nameFor(const std::string& table) const override;
    bool copy(const std::string& name, int number, std::string& text, std::string& file) override;
    void damaged(const std::string& name, int number) override;

private:
    bool downloadTried = false;  // of the table that is being read
};

// What concerns the files of tables, apart from reading them: for that, use Table<T>.
// The component stands in the boot scene and names the tables that others replace.
class FileUtil : public Component {
public:
    static Ref<FileUtil> instance;
    static bool HasCfg(std::string_view name);  // downloaded or packaged
    static std::string CheckReplaceFile(std::string_view name);
    static void ReloadConfig(std::string_view fileName);  // a new copy is in place: what was read from it is read again
    static std::string wrap(std::string_view text);       // the scrambled form of a table's text
    static std::string unwrap(std::string_view bytes);    // of either form; empty when it is wrapped and damaged

    std::vector<ReplaceCfgItem> replaceCfgNames;
    void created() override;
    static void describe(Description<FileUtil>& d);
};
