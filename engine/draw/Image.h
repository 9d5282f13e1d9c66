#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Pixels in memory, as a PNG file holds them: red, green, blue and alpha, rows from the top. The game's own pictures are PNG
// files; a server may send a JPEG.
struct Image {
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;

    bool empty() const { return width == 0; }
    static Image fromPng(const void* bytes, std::size_t size);   // empty when they are damaged or claim an absurd size
    static Image fromJpeg(const void* bytes, std::size_t size);  // likewise
    std::vector<std::uint8_t> toPng() const;
    static Image fromFile(const std::string& file);    // empty when it is missing, too
    static Image sizeOfFile(const std::string& name);  // without reading its pixels; 0 x 0: missing or no PNG
    bool toFile(const std::string& file) const;
};
