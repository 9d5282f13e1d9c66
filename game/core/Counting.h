#pragma once

// Counts of a long life and of odd tables stop at the ends of their range; beyond it they would turn round.
constexpr int withinInt(long long value) {
    return value > 2147483647 ? 2147483647 : value < -2147483648 ? int(-2147483648) : int(value);
}
constexpr int sumWithin(int a, int b) { return withinInt((long long)a + b); }
