#pragma once
#include "engine/scene/Ref.h"
#include <string>
#include <vector>

// A row of a table, or none. `->` on none throws Fault, as with Ref.
template <class T> class Row {
public:
    Row(const T* row = nullptr) : row(row) {}
    explicit operator bool() const { return row; }
    const T* operator->() const { return &**this; }
    const T& operator*() const { if (!row) callThroughNone(__PRETTY_FUNCTION__); return *row; }
private:
    const T* row;
};

class AnyTable {
public:
    static std::string folder;                         // where the packaged tables lie
    static std::vector<std::string> errors;            // "tables/shop_prop_config.xml:7: …"
    bool read(const std::string& xml, const std::string& file);    // false: damaged, the rows stay as they were
    void reload();
protected:
    AnyTable(const char* name, Type* const& type) : name(name), type(type) {}
    AnyTable(const AnyTable&) = delete;
    virtual ~AnyTable() = default;
    virtual void* append() = 0;
    virtual void take(bool good) = 0;                  // the appended rows replace the old ones, or are dropped
    bool loaded = false;
private:
    const char* name;
    Type* const& type;
};

// The rows of the XML table `name`, read at first use; `builtIn` where that is missing or damaged.
// A reload replaces every row: keep a row's id, never the row.
template <class T> class Table : public AnyTable {
public:
    explicit Table(const char* name, const std::vector<T>& builtIn) : AnyTable(name, typeOf<T>), builtIn(builtIn) {}
    Table(const char* name, std::vector<T>&&) = delete;        // the built-in rows must outlive the table
    const std::vector<T>& rows() { if (!loaded) reload(); return current.empty() ? builtIn : current; }
    template <class Test> Row<T> find(Test test) const {
        for (const T& row : const_cast<Table*>(this)->rows())
            if (test(row))
                return &row;
        return nullptr;
    }
private:
    void* append() override { return &fresh.emplace_back(); }
    void take(bool good) override { if (good) current.swap(fresh); fresh.clear(); }
    const std::vector<T>& builtIn;
    std::vector<T> current, fresh;
};
