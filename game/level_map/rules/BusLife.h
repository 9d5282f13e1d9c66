#pragma once

// The cell Car_Blood: what the escorted bus can take, without and with the item Car.
struct BusLife {
    static constexpr float PLAIN = 200, ARMOURED = 700;
};
