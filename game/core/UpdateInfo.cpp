/*
 * Brings this device's list of files up to date with a list from the server, and sifts out entries
 * whose name or type could lead outside their folder. The two steps are separate: merging checks
 * no names, so dropUnsafe has to be called for that.
 */
#include "game/core/UpdateInfo.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include <algorithm>

void UpdateItem::describe(Description<UpdateItem>& d) { FIELDS(d, fileName, id, url, version, localVer, downloadVer, type); }
void UpdeteGroup::describe(Description<UpdeteGroup>& d) { FIELDS(d, groupId, groupIds); }
void UpdateInfo::describe(Description<UpdateInfo>& d) { FIELDS(d, url, version, items, groups); }

void UpdateInfo::merge(const UpdateInfo& fresh) {
    groups = fresh.groups;
    for (const UpdateItem& item : fresh.items) {
        // Entries are matched by file name, not by id. One that the fresh list lacks stays as it
        // is.
        const auto known = std::find_if(items.begin(), items.end(), [&](const UpdateItem& old) { return old.fileName == item.fileName; });
        if (known != items.end()) {
            // localVer and downloadVer tell what this device holds, so they must outlive the
            // merge.
            known->version = item.version;
            continue;
        }
        items.push_back(item);
        // The copy brings the sender's numbers along, but nothing of this file is here yet. Zero
        // makes a server version of 3, say, count as different.
        items.back().localVer = items.back().downloadVer = 0;
    }
}

// The leading dot rules out "..". Without the cast, bytes of UTF-8 letters would be negative where
// char is signed, and would pass for control characters.
static bool isPlainName(std::string_view name) {
    return !name.empty() && name.front() != '.'
           && std::none_of(name.begin(), name.end(), [](char c) { return c == '/' || c == '\\' || (unsigned char)c < ' '; });
}
void UpdateInfo::dropUnsafe() {
    std::erase_if(items, [](const UpdateItem& item) {
        // An entry of unknown type has no folder of its own, so its name could be that of another type's folder.
        const bool unsafe = !isPlainName(item.fileName) || item.type < ConfigType::XML || item.type > ConfigType::IMAGE;
        if (unsafe)
            logWarning("an update list names the file \"{}\": it is left out", item.fileName);
        return unsafe;
    });
}
