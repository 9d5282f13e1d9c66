#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "tests/engine/ExpectedFaults.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>
#include <functional>

extern long allocations;

namespace {
PLAIN_EVENT(X, "X");
PLAIN_EVENT(Y, "Y");

// Logs its name when it is called, and then runs what the test gave it.
struct Ear {
    std::string name;
    std::string& story;
    std::function<void()> then = [] {};
    void onX(X&) {
        story += name;
        std::exchange(then, [] {})();
    }
    void onY(Y&) { story += name + "y"; }
};
struct Bus : GameFixture {
    std::string story;
    Ear a{"a", story}, b{"b", story}, c{"c", story};
    Bus() {
        listen(a);
        listen(b);
    }
    static void listen(Ear& ear) { GameEventDispatcher::addListener(&ear, &Ear::onX); }
    static void leave(Ear& ear) { GameEventDispatcher::removeListener(&ear, &Ear::onX); }
    std::string heard() {
        story.clear();
        GameEventDispatcher::dispatcherEvent(X());
        return story;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Bus, "what listeners do to the list counts from the next event on") {
    struct Case {
        const char* what;
        std::function<void()> act;
        const char *now, *next;
    };
    const Case cases[] = {
        {"a removes b", [&] { leave(b); }, "ab", "a"},
        {"a removes itself", [&] { leave(a); }, "ab", "b"},
        {"a adds c", [&] { listen(c); }, "ab", "abc"},
        {"a is registered twice", [&] { listen(a); }, "ab", "ab"},
        {"removed and added again: the removal comes last",
         [&] {
             leave(b);
             listen(b);
         },
         "ab", "a"},
        {"a raises the same event: the inner one goes through first",
         [&] {
             listen(c);
             GameEventDispatcher::dispatcherEvent(X());
         },
         "aabcb", "abc"},
        {"removed in an event within an event: still not before the outer one ends",
         [&] {
             leave(b);
             GameEventDispatcher::dispatcherEvent(X());
         },
         "aabb", "a"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        for (Ear* ear : {&a, &b, &this->c})
            leave(*ear);
        listen(a);
        listen(b);
        a.then = c.act;
        CHECK(heard() == c.now);
        CHECK(heard() == c.next);
    }
}
TEST_CASE_FIXTURE(Bus, "another event goes to all of its listeners before the first one goes on") {
    GameEventDispatcher::addListener(&c, &Ear::onY);
    GameEventDispatcher::addListener(&b, &Ear::onY);
    a.then = [] { GameEventDispatcher::dispatcherEvent(Y()); };
    CHECK(heard() == "acybyb");
}
TEST_CASE_FIXTURE(Bus, "news costs no memory") {
    struct Counter {
        int heard = 0;
        void on(G_CollectionCoinEvent&) { ++heard; }
    } counter;
    GameEventDispatcher::addListener(&counter, &Counter::on);
    const long before = allocations;
    for (int i = 0; i < 100; ++i)
        GameDataManager::addVal(G_DataType::Coin_Collection, 1);
    CHECK(allocations == before);
    CHECK(counter.heard == 100);
}
TEST_CASE_FIXTURE(Bus, "one listener that fails takes nothing from the others") {
    a.then = [] { Ref<Component>()->className(); };
    const ExpectedFaults expected(1);
    CHECK(heard() == "ab");
    a.then = [&] { leave(b); };
    heard();
    CHECK(heard() == "a");  // the bus knows that no event is on its way
}

// A destroyed screen is no longer called, and a new one at the same address is not mistaken for it.
TEST_CASE_FIXTURE(Bus, "a component's listeners end with it") {
    struct Screen : Component {
        int heard = 0;
        void onX(X&) { ++heard; }
    };
    alignas(Screen) unsigned char memory[sizeof(Screen)];
    Screen* first = new (memory) Screen;
    GameEventDispatcher::addListener(first, &Screen::onX);
    heard();
    CHECK(first->heard == 1);
    first->~Screen();
    Screen* second = new (memory) Screen;
    heard();
    CHECK(second->heard == 0);
    GameEventDispatcher::addListener(second, &Screen::onX);
    heard();
    CHECK(second->heard == 1);
    second->~Screen();
}

TEST_CASE_FIXTURE(GameFixture, "each listener sees the sender of its own dispatch, also after the same event was raised within it") {
    struct Relay {
        std::vector<const void*> senders;
        void onX(X& event) {
            senders.push_back(event.sender);
            if (event.sender == X::TAG)
                GameEventDispatcher::dispatcherEvent(event);
        }
    } first, second;
    GameEventDispatcher::addListener(&first, &Relay::onX);
    GameEventDispatcher::addListener(&second, &Relay::onX);
    GameEventDispatcher::dispatcherEvent(X::TAG, X());
    CHECK(second.senders == std::vector<const void*>{nullptr, X::TAG, nullptr});
}
