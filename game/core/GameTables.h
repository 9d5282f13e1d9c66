#pragma once
#include "engine/data/Table.h"

// Finds the texts of all tables: a downloaded copy wins over the packaged one, and a damaged download is
// deleted. Either may be wrapped (see VexTool).
class GameTables : public Tables {
protected:
    std::string nameFor(const std::string& table) const override;
    bool copy(const std::string& name, int number, std::string& text, std::string& file) override;
    bool replaced(const std::string& name, int number, std::string& text) override;
    std::string misfit(const std::string& name, int number, std::string_view text) override;
    void damaged(const std::string& name, int number, const std::string& reason) override;

private:
    bool downloadTried = false;  // for the table that is being read
};
