#pragma once
#include <string>

// Whole files for the saved game, where each error counts. After a false, errno says why.
namespace WholeFile {
bool read(const std::string& path, std::string& into);
// The bytes are on the disk before they replace what was there; on a failure that stays.
bool write(const std::string& path, const std::string& bytes);
}  // namespace WholeFile
