#include "engine/data/Xml.h"
#include "engine/base/Text.h"
#include "engine/data/Budget.h"
#include <algorithm>
#include <cstdint>
#include <cstdlib>
#include <sys/mman.h>
#include <unistd.h>

// The parser takes 32 KB for the smallest text, and the game keeps hundreds of them. Given back to the system,
// the pages of such a block cost nothing until they are written to. Their size must be the machine's, which is 16 KB on many
// ARM machines: the system rounds a length up to whole pages, and would also empty what follows the block.
static void* untouched(std::size_t size) {
    static const std::uintptr_t page = std::uintptr_t(sysconf(_SC_PAGESIZE));
    void* block = std::malloc(size);
    const std::uintptr_t start = reinterpret_cast<std::uintptr_t>(block), first = (start + page) & ~(page - 1), end = (start + size) & ~(page - 1);
    if (block && first < end)
        madvise(reinterpret_cast<void*>(first), end - first, MADV_DONTNEED);
    return block;
}
[[maybe_unused]] static const bool PARSER_IS_THRIFTY = (pugi::set_memory_management_functions(untouched, std::free), true);

int Xml::lineAt(std::ptrdiff_t offset) const {
    const std::ptrdiff_t within = std::clamp<std::ptrdiff_t>(offset, 0, std::ptrdiff_t(text.size()));
    if (within < counted)
        counted = lines = 0;
    lines += int(std::count(text.begin() + counted, text.begin() + within, '\n'));
    counted = within;
    return 1 + lines;
}
int Xml::line(pugi::xml_node element) const { return lineAt(element.offset_debug()); }

// Whoever reads the elements of elements by recursion relies on this.
static bool nestsTooDeep(pugi::xml_document& document) {
    struct : pugi::xml_tree_walker {
        bool for_each(pugi::xml_node&) override { return depth() < Budget::DEEPEST; }
    } walker;
    return !document.traverse(walker);
}

bool Xml::read(std::string content) {
    if (content.size() > Budget::XML_BYTES) {
        error = textOf("1: it is larger than {} bytes", Budget::XML_BYTES);
        return false;
    }
    text = std::move(content);
    counted = lines = 0;
    // Always UTF-8: a guess from damaged first bytes would convert the text, and its offsets would no longer be ours.
    const pugi::xml_parse_result result =
        document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_doctype, pugi::encoding_utf8);
    if (!result)
        error = std::to_string(lineAt(result.offset)) + ": " + result.description();
    for (pugi::xml_node node : document)
        if (node.type() == pugi::node_doctype)
            error = std::to_string(line(node)) + ": !DOCTYPE is not allowed";
    if (error.empty() && nestsTooDeep(document))
        error = textOf("1: more than {} elements in elements", Budget::DEEPEST);
    return error.empty();
}

std::string Xml::write() const {
    struct Writer : pugi::xml_writer {
        std::string text;
        void write(const void* data, std::size_t size) override { text.append(static_cast<const char*>(data), size); }
    } writer;
    writer.text = "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n";
    document.save(writer, "  ", pugi::format_default | pugi::format_no_declaration, pugi::encoding_utf8);
    return std::move(writer.text);
}
