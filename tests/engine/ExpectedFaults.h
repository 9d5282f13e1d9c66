#pragma once
#include "engine/base/Fault.h"
#include <doctest/doctest.h>
#include <utility>

// A Fault that ends a callback fails the running test (see tests/main.cpp). A test that provokes faults says how
// many it expects until the end of the scope: `const ExpectedFaults expected(1);`
class ExpectedFaults {
public:
    explicit ExpectedFaults(int expected) : expected(expected) { raised = 0; }
    ExpectedFaults(const ExpectedFaults&) = delete;
    ~ExpectedFaults() {
        Fault::observer = before;
        CHECK_MESSAGE(raised == expected, "the number of faults");
    }

private:
    static inline int raised = 0;
    const int expected;
    void (*const before)(const char*) = std::exchange(Fault::observer, [](const char*) { ++raised; });
};
