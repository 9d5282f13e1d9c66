#pragma once
#include "engine/scene/Ref.h"
#include <string>
#include <utility>

// Something to be called later, or nothing. Copies share one closure. Made from a lambda, or from a
// component and its method; the latter does nothing once the component is destroyed:
//
//     NoticeUI::Show({this, &New_ClickResurrectionUI::OnGiftWanted}, …);
//     NoticeUI::Show([this](bool yes) { … }, …);       // capture a Ref where the screen may close meanwhile
//
// Calling one that holds nothing does nothing, so callers need no test.
template <class... Args> class Callback {
public:
    Callback() = default;
    Callback(decltype(nullptr)) {}
    template <class Work>
        requires requires(Work work, Args... args) { work(args...); }
    Callback(Work work) : closure(new Closure<Work>(std::move(work))) {}
    template <class T>
    Callback(T* target, void (T::*operation)(Args...))
        : Callback([target = Ref<T>(target), operation](Args... args) {
              if (target)
                  ((*target).*operation)(args...);
          }) {}
    Callback(const Callback& other) : closure(other.closure) {
        if (closure)
            ++closure->holders;
    }
    Callback(Callback&& other) noexcept : closure(std::exchange(other.closure, nullptr)) {}
    Callback& operator=(Callback other) noexcept {
        std::swap(closure, other.closure);
        return *this;
    }
    ~Callback() { drop(closure); }

    explicit operator bool() const { return closure; }
    void operator()(Args... args) const {
        if (const Callback kept = *this; kept)  // it may be replaced or dropped while it runs
            kept.closure->call(args...);
    }

private:
    struct Shared {
        int holders = 1;
        virtual ~Shared() = default;
        virtual void call(Args... args) = 0;
    };
    template <class Work> struct Closure : Shared {
        Work work;
        explicit Closure(Work work) : work(std::move(work)) {}
        void call(Args... args) override { work(args...); }
    };
    static void drop(Shared* closure) {
        if (closure && --closure->holders == 0)
            delete closure;
    }
    Shared* closure = nullptr;
};

using CallBack_Void = Callback<>;
using CallBack_Void_B = Callback<bool>;
using CallBack_Void_S = Callback<const std::string&>;
using CallBack_Void_BII = Callback<bool, int, int>;  // of purchases: sold, and two numbers
