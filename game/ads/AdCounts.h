#pragma once
#include <string>
#include <vector>

// How often each advert was played today, and at which position, kept in the saved game. A new day
// begins at 0.
class AdCounts {
public:
    int count(const std::string& of, const std::string& today);
    void add(const std::string& of, const std::string& today);

private:
    struct Count {
        std::string of;
        int plays;
    };
    void load(const std::string& today);
    std::string day;
    std::vector<Count> counts;
};
