/*
 * Turns the raw message of a notice into the two lines the player reads.
 */
#include "game/shop/NoticeItem.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

NoticeItem::Lines NoticeItem::lines(int percent) const {
    const std::size_t bar = message.find('|');
    Lines lines{message.substr(0, bar), bar == std::string::npos ? "" : message.substr(bar + 1)};
    // One of the two signs is replaced and the other stays: "已有%%" with 57 becomes "已有57%".
    if (const std::size_t mark = lines.first.find("%%"); mark != std::string::npos)
        lines.first.replace(mark, 1, textOf("{}", percent));
    return lines;
}

void NoticeItem::describe(Description<NoticeItem>& d) { FIELDS(d, id, noticeType, strTitle, message); }
