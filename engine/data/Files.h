#pragma once
#include "engine/base/Current.h"
#include <string>
#include <vector>

// All files of the game. A name begins with the folder in which the file is:
//     content/  what is authored, read-only       art/    models, pictures, sounds, read-only
//     files/    the persistent folder             cache/  what can be downloaded again
//     save/     the saved game
// A file that art/ lacks is looked up in files/art/, where downloaded models are. Doubled separators count as one.
// A name that would leave its folder, or write into a read-only one, is refused and logged. Files are written completely
// or not at all.
class Files : public Current<Files> {
public:
    struct Folders {  // files/, cache/ and save/ lie below `data`
        std::string content, art, data;
    };
    explicit Files(Folders folders) : folders(std::move(folders)) {}

    bool exists(std::string_view name) const;                   // a file or a folder
    bool read(std::string_view name, std::string& into) const;  // false: missing or too large; then `into` is empty
    std::string text(std::string_view name) const;              // empty when it is missing
    bool write(std::string_view name, std::string_view bytes);  // creates missing folders
    bool move(std::string_view from, std::string_view to);      // replaces an existing file
    bool remove(std::string_view name);                         // a folder with its contents; true if it doesn't exist afterwards
    bool makeFolder(std::string_view name);
    std::vector<std::string> list(std::string_view folder) const;  // the names in it, sorted

    // The path on disk, for libraries that open files themselves. Empty if the name is refused.
    std::string path(std::string_view name, bool forWriting = false) const;

private:
    Folders folders;
};
