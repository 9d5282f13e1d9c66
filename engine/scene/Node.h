#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Ref.h"
#include <string>
#include <vector>

extern template class std::basic_string<char>;  // Not declared so by the library in C++20, and each source would instantiate it.

class Component;
template <class T> class Description;
template <class A> inline constexpr char argumentType = 0;

// An object of the world or of a screen: a place, a name, components and children.
// Lists of children may change while they are walked: what is added is not visited, what is destroyed is skipped.
class Node : public Object {
public:
    explicit Node(std::string name = {});
    ~Node() override;

    std::string name, tag;
    int layer() const { return onLayer; }  // a number of Layers.h; new children don't inherit it
    void setLayer(int layer, bool allBelow = true);

    Ref<Node> parent() const { return above; }
    void setParent(Node& parent);                  // keeps its local place
    void setParentInPlace(Node& parent);           // keeps its place in the world
    void moveToEnd();                              // of its parent's children: drawn last among equals
    Ref<Node> child(std::string_view path) const;  // "a/b/c", hidden ones too; null for an empty path
    Ref<Node> below(std::string_view name) const;  // the first of that name, however deep, hidden ones too

    bool active() const { return switchedOn; }  // its own switch
    bool shown() const { return inPlay; }       // and that of every node above
    void setActive(bool active);                // showing creates and enables inside this call
    void destroy();
    bool onInterfaceTime() const { return realTime; }  // below a node of Stage::keepRealTime

    // Its place below the parent. What a fixed or interface step does with move, moveTo, turnTo and scaleTo
    // is drawn as a steady motion between two steps; the methods that set a place make it jump.
    Vec3 localPosition() const { return place - Point{}; }
    Turn localTurn() const { return turned; }
    Vec3 localDegrees() const { return turned.degrees(); }
    Vec3 localScale() const { return size; }
    void setLocalPosition(Vec3 position);
    void setLocalTurn(Turn turn);
    void setLocalDegrees(Vec3 angles) { setLocalTurn(Turn::degrees(angles)); }
    void setLocalScale(Vec3 scale);
    void setLocalScale(float scale) { setLocalScale(Vec3{scale, scale, scale}); }
    void move(Vec3 by);  // keeps its precision far from the origin
    void moveTo(Vec3 localPosition);
    void turnTo(Turn localTurn);
    void scaleTo(Vec3 localScale);

    const Placement& placement() const {
        if (!placed)
            findPlacement();
        return inWorld;
    }
    Point worldPosition() const { return placement().at; }
    Turn worldTurn() const;
    Vec3 worldScale() const;
    Vec3 right() const { return normalised(placement().x); }
    Vec3 up() const { return normalised(placement().y); }
    Vec3 ahead() const { return normalised(placement().z); }
    void setWorldPosition(Point position);
    void moveToWorld(Point position);
    void setWorldTurn(Turn turn);
    void lookAt(Point target);

    // Components, by class or base class, the first that fits.
    template <class T> Ref<T> component() const { return static_cast<T*>(find(typeOf<T>)); }
    template <class T> Ref<T> componentAbove() const { return static_cast<T*>(findAbove(typeOf<T>)); }  // this node's too
    template <class T> Ref<T> componentBelow(bool hiddenToo = true) const { return static_cast<T*>(findBelow(typeOf<T>, hiddenToo)); }
    // Calls work(T&) for each one on this node and below, in their order; the work may change the tree.
    template <class T, class Work> void eachBelow(Work work, bool hiddenToo = true) const {
        const std::size_t first = gather(typeOf<T>, hiddenToo);
        for (std::size_t i = first; Component* component = nextGathered(i);)
            work(*static_cast<T*>(component));
        endGather(first);
    }
    template <class T> Ref<T> add() {
        static_assert(std::is_same_v<decltype(&T::describe), void (*)(Description<T>&)>, "the class needs a describe() of its own");
        return static_cast<T*>(add(typeOf<T>));
    }

    // Calls the method of that name in every component that has it. It is no error when no component does.
    void send(std::string_view message) { send(message, nullptr, nullptr); }
    // To this node and all shown ones below.
    void sendBelow(std::string_view message) { sendBelow(message, nullptr, nullptr); }
    template <class A> void sendBelow(std::string_view message, const A& argument) { sendBelow(message, &argument, &argumentType<A>); }
    void send(std::string_view message, const std::string& text) { send(message, &text, &argumentType<std::string>); }
    template <class A>
        requires(!std::is_array_v<A>)
    void send(std::string_view message, const A& argument) {
        send(message, &argument, &argumentType<A>);
    }

    class Children {
    public:
        struct Walk {
            const std::vector<Node*>* nodes;
            std::size_t at, end;
            void skip() {
                while (at < end && at < nodes->size() && !(*nodes)[at])
                    ++at;
                if (at >= nodes->size())
                    at = end;
            }
            Node& operator*() const { return *(*nodes)[at]; }
            Walk& operator++() {
                ++at;
                skip();
                return *this;
            }
            bool operator!=(const Walk& other) const { return at < other.end; }
        };
        Walk begin() const {
            Walk walk{&nodes, 0, nodes.size()};
            walk.skip();
            return walk;
        }
        Walk end() const { return {&nodes, nodes.size(), nodes.size()}; }
        int count() const {
            int n = 0;
            for (const Node* node : nodes)
                n += node != nullptr;
            return n;
        }
        const std::vector<Node*>& nodes;
    };
    Children children() const { return {nodes}; }
    const std::vector<Component*>& parts() const { return components; }  // in order; destroyed ones stay until the frame ends

private:
    friend class Component;
    friend class Stage;
    friend class Handlers;
    friend class Loader;
    friend class Templates;
    Component* find(const Type* type) const;
    Component* findAbove(const Type* type) const;
    Component* findBelow(const Type* type, bool hiddenToo) const;
    std::size_t gather(const Type* type, bool hiddenToo) const;
    static Component* nextGathered(std::size_t& at);
    static void endGather(std::size_t first);
    void gatherInto(std::vector<Component*>& list, const Type* type, bool hiddenToo) const;
    Component* add(const Type* type);
    void send(std::string_view message, const void* argument, const char* argumentType);
    void sendBelow(std::string_view message, const void* argument, const char* argumentType);
    void show();
    void hide();
    void collect(bool inPlay);
    void bury();
    void unlink();
    void findPlacement() const;
    void misplace() const;  // its place in the world must be found again
    void noteMotion();

    Node* above = nullptr;
    std::vector<Node*> nodes;  // a destroyed child leaves a gap until the frame ends
    std::vector<Component*> components;
    Point place;
    Turn turned;
    Vec3 size{1, 1, 1};
    mutable Placement inWorld;
    mutable bool placed = false;  // false: false for all nodes below, too
    bool switchedOn = true, inPlay = false, leaving = false;
    bool clockRoot = false, realTime = false;  // below the interface's root time is never scaled
    int onLayer = 0;
    struct {  // where Templates found it
        const void* file = nullptr;
        void* element = nullptr;
    } origin;
    int motion = -1;  // its entry in the stage's list of what moved in the last steps
};
