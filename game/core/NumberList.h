#pragma once
#include <string>
#include <vector>

// "1,2,3" in a field of a table's row, as numbers. An entry that isn't a number, or is below `least`, is left out with a
// log line that names table, row and field.
std::vector<int> numbersOf(std::string_view text, char mark, int least, const char* table, int id, const char* field);
