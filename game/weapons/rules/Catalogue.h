#pragma once
#include "engine/data/Table.h"
#include <unordered_map>
#include <utility>

// A table's rows after the rules have corrected them, found by key. References to rows stay valid until the second
// reload after they were taken, as with Table.
template <class T> class Catalogue {
public:
    const std::vector<T>& rows() const { return all; }
    const T* find(int key) const {
        const auto found = places.find(key);
        return found == places.end() ? nullptr : &all[found->second];
    }
    T* find(int key) { return const_cast<T*>(std::as_const(*this).find(key)); }
    void take(std::vector<T>&& fresh, int T::* key) {  // of rows with the same key the first counts
        before = std::move(all);
        all.clear();
        places.clear();
        for (T& row : fresh)
            if (places.try_emplace(row.*key, all.size()).second)
                all.push_back(std::move(row));
    }

private:
    std::vector<T> all, before;
    std::unordered_map<int, std::size_t> places;
};
