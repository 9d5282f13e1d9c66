#pragma once

[[noreturn]] void callThroughNone(const char* where);

// Something the game owns one of: `Files::current()` is the one of the running game. A test makes
// its own; the one made last counts, and when it goes the one before it is back.
template <class T> class Current {
public:
    Current(const Current&) = delete;
    Current& operator=(const Current&) = delete;
    static bool present() { return now; }
    static T& current() {
        if (!now)
            callThroughNone(__PRETTY_FUNCTION__);
        return *static_cast<T*>(now);
    }

protected:
    Current() : before(now) { now = this; }
    ~Current() {
        if (now == this)
            now = before;
    }

private:
    static inline Current* now = nullptr;
    Current* before;
};
