#pragma once

// Saturating arithmetic. Counts can grow very large through long play or an odd table, and must not overflow.
constexpr int withinInt(long long value) { return value > 2147483647 ? 2147483647 : value < -2147483648 ? int(-2147483648) : int(value); }
constexpr int sumWithin(int a, int b) { return withinInt((long long)a + b); }

// Rows of a table with the keys `first`, `first` + 1 … up to the first one that is missing.
template <class Table> int rowsFrom(const Table& table, int first) {
    int count = 0;
    while (table.row(first + count))
        ++count;
    return count;
}
