#include "engine/data/Xml.h"
#include <algorithm>

bool Xml::read(std::string content) {
    text = std::move(content);
    const pugi::xml_parse_result result = document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_doctype);
    auto lineAt = [&](std::ptrdiff_t offset) { return std::to_string(1 + std::count(text.begin(), text.begin() + offset, '\n')) + ": "; };
    if (!result)
        error = lineAt(result.offset) + result.description();
    for (pugi::xml_node node : document)
        if (node.type() == pugi::node_doctype)
            error = lineAt(node.offset_debug()) + "!DOCTYPE is not allowed";
    return error.empty();
}
int Xml::line(pugi::xml_node element) const { return 1 + int(std::count(text.begin(), text.begin() + element.offset_debug(), '\n')); }

std::string Xml::write() const {
    struct Writer : pugi::xml_writer {
        std::string text;
        void write(const void* data, std::size_t size) override { text.append(static_cast<const char*>(data), size); }
    } writer;
    writer.text = "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n";
    document.save(writer, "  ", pugi::format_default | pugi::format_no_declaration, pugi::encoding_utf8);
    return std::move(writer.text);
}
