#pragma once
#include <string>
#include <vector>

struct GameUtil {
    static bool isFirstEnterPage(const std::string& page);  // until SaveEnterPage is called for it
    static void SaveEnterPage(const std::string& page);

    // Which of the buckets of these widths holds p: {10, 20, 30} and 15 give 1. Beyond them it is 0.
    static int GetIDByRateArray(const std::vector<int>& rates, int p) {
        long long end = 0;
        for (int i = 0; i < int(rates.size()); ++i)
            if (p < (end += rates[std::size_t(i)]))
                return i;
        return 0;
    }
};

// What the program calls itself. The package has no name, and its version isn't counted.
struct Utils {
    static inline std::string pkgName;
    static inline int verCode = 0;
    static std::string getPackageName() { return pkgName; }
    static int getVerCode() { return verCode; }
};
