#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Ref.h"
#include <string>
#include <vector>

// A table row that may be null. `->` on a null row throws Fault, as with Ref.
template <class T> class Row {
public:
    Row(const T* row = nullptr) : row(row) {}
    explicit operator bool() const { return row; }
    const T* operator->() const { return &**this; }
    const T& operator*() const {
        if (!row)
            callThroughNull(__PRETTY_FUNCTION__);
        return *row;
    }

private:
    const T* row;
};

class AnyTable;
class Tables;

// Notified after a table has been reloaded, so that data derived from the old rows can be rebuilt.
class TableListener {
public:
    virtual void reloaded(AnyTable& table) = 0;

protected:
    ~TableListener() = default;
};

// What all tables share; the work is in Table.cpp.
class AnyTable {
public:
    const std::string name;
    std::vector<TableListener*> listeners;
    bool needsRows = false;                                  // Any copy without a good row counts as damaged, even the packaged one.
    bool mayShrink = false;                                  // A downloaded copy may leave out rows, even all: for offers, notices and events.
    bool reload();                                           // Returns false when no usable copy was found; the rows then stay as they were.
    bool read(std::string_view xml, std::string_view file);  // Reads the given text; `file` names it in the log.

protected:
    AnyTable(const char* name, Type* const& type) : name(name), type(type) {}
    AnyTable(const AnyTable&) = delete;
    virtual ~AnyTable();
    virtual void* append() = 0;                       // a new row
    virtual const char* broken(void* row) const = 0;  // the name of a field that breaks a rule
    virtual void dropLast() = 0;
    virtual void take(bool good) = 0;  // the new rows replace the old ones, or are dropped
    virtual std::size_t count() const = 0;
    virtual int keyOf(std::size_t row) const = 0;
    virtual const int* keyIn(const void* row) const = 0;  // null when the table has no key
    void load() const {
        if (!loaded)
            const_cast<AnyTable*>(this)->reload();
    }
    void index();
    int rowOf(int key) const;  // −1: none
    bool loaded = false;

private:
    friend class Tables;
    struct Parsed;
    Parsed parse(std::string_view xml);
    bool finish(const Parsed& parsed, std::string_view file);
    bool readCopy(int number, std::string_view xml, std::string_view file);
    Type* const& type;
    Tables* home = nullptr;
    std::string readAs;      // the name under which its text was found
    std::vector<int> slots;  // rows by key, −1 where empty; a power of two of them
};

// The rows of the XML table `name`, read at first use; the built-in ones where that is missing, damaged or empty.
//
//     Table<PropShopItem> props{"shop_prop_config", BUILT_IN, &PropShopItem::id, &broken};
//     props.row(4)->payConfigId
//
// The root element is ArrayOfPropShopItem, or PropShopItem for a table of one. Unknown and missing fields
// are allowed. A row is left out when `broken` names a field that breaks a rule; the log names it. If
// `broken` may change the row, it can also put right what is odd and fill in what follows from other fields.
//
// The rest of the game refers to the packaged rows, so a downloaded copy must have a good row for each of their
// keys, or any good row where the table has no key. Otherwise the packaged copy is used instead (see `mayShrink`).
// It must also fit the other tables (Tables::misfit). To protect the game from a value it can't be played with, let `broken` reject it.
//
// A reload replaces every row: keep a row's key, never the row. (Rows from before can be read until the next reload.)
template <class T> class Table : public AnyTable {
public:
    using Key = int T::*;
    using Broken = const char* (*)(const T& row);
    using Mended = const char* (*)(T& row);
    explicit Table(const char* name, const std::vector<T>& builtIn, Key key = nullptr, Broken broken = nullptr)
        : AnyTable(name, typeOf<T>), builtIn(builtIn), key(key), test(broken) {}
    explicit Table(const char* name, const std::vector<T>& builtIn, Key key, Mended broken)
        : AnyTable(name, typeOf<T>), builtIn(builtIn), key(key), mend(broken) {}
    Table(const char* name, std::vector<T>&&, Key = nullptr, Broken = nullptr) = delete;  // they must outlive the table

    const std::vector<T>& rows() const {
        load();
        return given();
    }
    Row<T> row(int wanted) const {  // by its key; of two with one key the first
        load();
        const int at = rowOf(wanted);
        return at < 0 ? nullptr : &given()[std::size_t(at)];
    }
    Row<T> record() const { return rows().empty() ? nullptr : &given()[0]; }  // of a table that holds one
    template <class Test> Row<T> find(Test test) const {
        for (const T& row : rows())
            if (test(row))
                return &row;
        return nullptr;
    }

private:
    const std::vector<T>& given() const { return current.empty() ? builtIn : current; }
    void* append() override { return &fresh.emplace_back(); }
    const char* broken(void* row) const override { return mend ? mend(*static_cast<T*>(row)) : test ? test(*static_cast<T*>(row)) : nullptr; }
    void dropLast() override { fresh.pop_back(); }
    void take(bool good) override {
        if (good) {
            before.swap(current);
            current.swap(fresh);
        }
        fresh.clear();
    }
    std::size_t count() const override { return key ? given().size() : 0; }
    int keyOf(std::size_t row) const override { return given()[row].*key; }
    const int* keyIn(const void* row) const override { return key ? &(static_cast<const T*>(row)->*key) : nullptr; }
    const std::vector<T>& builtIn;
    const Key key;
    const Broken test = nullptr;
    const Mended mend = nullptr;
    std::vector<T> current, fresh, before;
};

// Where the tables' texts come from, and which are in use. This one reads content/tables/NAME.xml;
// the game's own looks for downloaded copies first.
class Tables : public Current<Tables> {
public:
    Tables() = default;
    virtual ~Tables();
    bool checksDownloads = true;         // Tests switch this off to play with small tables of their own.
    void reload(std::string_view name);  // every table whose text was found under that name
protected:
    friend class AnyTable;
    virtual std::string nameFor(const std::string& table) const { return table; }  // one table may stand in for another
    // The copies of a table, the best first: 0, then 1 if that was damaged … False: there are no more.
    virtual bool copy(const std::string& name, int number, std::string& text, std::string& file);
    // Gets the packaged text that this copy would replace. Returns false when it replaces none.
    virtual bool replaced(const std::string& name, int number, std::string& text);
    // Says why a readable copy doesn't fit the other tables. Empty when it does.
    virtual std::string misfit(const std::string& name, int number, std::string_view text);
    // The copy can't be used. `reason` is empty when it has been logged already.
    virtual void damaged(const std::string& name, int number, const std::string& reason);

private:
    std::vector<AnyTable*> inUse;
};
