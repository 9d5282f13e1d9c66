#pragma once
#include "engine/base/Current.h"
#include <string>
#include <vector>

// All files of the game. A name begins with the folder it lies in:
//   content/  what is authored, read-only       art/    models, pictures, sounds, read-only
//   files/    the persistent folder             cache/  what can be downloaded again
//   save/     the saved game
// What art/ lacks is sought in files/art/, for models that were downloaded.
// Doubled separators count as one. A name that leads out of its folder, or writes where nothing may
// be written, is refused with a log line. Files are written whole or not at all.
class Files : public Current<Files> {
public:
    struct Folders {  // files/, cache/ and save/ lie below `data`
        std::string content, art, data;
    };
    explicit Files(Folders folders) : folders(std::move(folders)) {}

    bool exists(std::string_view name) const;                   // a file or a folder
    bool read(std::string_view name, std::string& into) const;  // false: missing or too large; then `into` is empty
    std::string text(std::string_view name) const;              // empty when it is missing
    bool write(std::string_view name, std::string_view bytes);  // makes its folders, too
    bool move(std::string_view from, std::string_view to);      // takes the place of what is there
    bool remove(std::string_view name);                         // a folder with all that is in it; true when it is gone
    bool makeFolder(std::string_view name);
    std::vector<std::string> list(std::string_view folder) const;  // names of what lies in it, sorted

    // Where it lies on disk, for libraries that open files themselves; empty when refused.
    std::string path(std::string_view name, bool forWriting = false) const;

private:
    Folders folders;
};
