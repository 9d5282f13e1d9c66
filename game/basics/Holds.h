#pragma once

// What keeps something still, each for its own reason. It is free when the last of them has let go. `Reason` is an enum
// of up to 32 values from 0.
template <class Reason> class Holds {
public:
    void hold(Reason reason) { reasons |= bit(reason); }
    void release(Reason reason) { reasons &= ~bit(reason); }  // the others go on holding
    void clear() { reasons = 0; }
    bool has(Reason reason) const { return (reasons & bit(reason)) != 0; }
    explicit operator bool() const { return reasons != 0; }

private:
    static constexpr unsigned bit(Reason reason) { return 1u << unsigned(reason); }
    unsigned reasons = 0;
};
