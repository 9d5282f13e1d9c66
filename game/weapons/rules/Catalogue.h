#pragma once
#include "engine/data/Table.h"
#include <unordered_map>
#include <utility>

// Rows as the rules use them: mended, each found by its number. After a reload those from before can be
// read until the next one, as with Table.
template <class T> class Catalogue {
public:
    const std::vector<T>& rows() const { return all; }
    const T* find(int key) const {
        const auto found = places.find(key);
        return found == places.end() ? nullptr : &all[found->second];
    }
    T* find(int key) { return const_cast<T*>(std::as_const(*this).find(key)); }
    void take(std::vector<T>&& fresh, int T::*key) {  // of two with one key the first counts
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
