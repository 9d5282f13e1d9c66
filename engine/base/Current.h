#pragma once

[[noreturn]] void callThroughNull(const char* where);

// A service that the game owns one of: `Files::current()` is that of the running game. A test may make its own. The newest
// living instance is the current one.
template <class T> class Current {
public:
    Current(const Current&) = delete;
    Current& operator=(const Current&) = delete;
    static bool present() { return now; }
    static T& current() {
        if (!now)
            callThroughNull(__PRETTY_FUNCTION__);
        return *static_cast<T*>(now);
    }

    // For classes whose name for the one instance is fixed: static constexpr Instance instance{};
    struct Instance {
        T* operator->() const { return &current(); }
        explicit operator bool() const { return present(); }
    };

protected:
    Current() : before(now) { now = this; }
    ~Current() {
        Current** link = &now;
        while (*link != this)  // a newer one may outlive it
            link = &(*link)->before;
        *link = before;
    }

private:
    static inline Current* now = nullptr;
    Current* before;
};
