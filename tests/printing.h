#pragma once
#include <doctest/doctest.h>

// Every test source starts with this header. It makes CAPTURE(row.name) print the text instead of its address.
template <> struct doctest::StringMaker<const char*> {
    static String convert(const char* text) { return text ? text : "null"; }
};
