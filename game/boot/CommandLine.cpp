/*
 * Turns the program's arguments into the settings of a game and a few flags. wordsOf() brings both
 * spellings of an option into one list, and the constructor walks through it with Words, which
 * hands out values and throws std::invalid_argument for a missing or wrong one. Settings and dates
 * are tried out here but kept as text. helpText() joins the fixed help with a list built from the
 * settings' table.
 */
#include "game/boot/CommandLine.h"
#include "game/boot/settings.h"
#include <cstdlib>
#include <limits>
#include <span>
#include <stdexcept>
#include <utility>

static constexpr int LARGEST_SIDE = 8192;       // pixels of the window
static constexpr std::size_t TEXT_COLUMN = 22;  // where the help explains an option or a setting

// Ends with the heading of the settings, since helpText() appends their lines directly behind it.
static constexpr const char* HELP = R"(三路英雄 (Three Lanes)

Keys (the mouse works as a finger):
  A D or left, right  change lanes
  W or up             jump
  S or down           slide
  J or Space          strike the nearest enemy in a fight
  Escape              go back, or pause a run

Options:
  --data DIR          keeps the saved game there and not in ~/.local/share/threelanes
  --set NAME=VALUE    changes a setting; they are listed below
  --seed N            sets the random numbers: the same N gives the same game
  --date YYYY-MM-DD   starts the calendar on that day
  --size W H          sets the window's size in pixels; by default it is as large as fits
  --version           tells the game's version
  --offscreen         plays without a window or a display
  --drive             for developers: reads commands from standard input and answers in JSON; "help" lists them
  --die-at-save N before|after
                      for tests: kills the program before or after its save number N

Settings, with their defaults:
)";

namespace {
// The words that are still to be read. A missing or wrong value throws.
struct Words {
    // A view into the caller's vector, which must outlive this and stay unchanged.
    std::span<const std::string> left;
    std::string option;

    // The list must not be empty: text() checks that before it calls this.
    const std::string& next() {
        const std::string& word = left.front();
        left = left.subspan(1);
        return word;
    }
    void expect(bool good, std::string_view what) const {
        if (!good)
            throw std::invalid_argument(textOf("{} needs {}", option, what));
    }
    // An empty word is refused as well, so "--data=" fails like "--data" at the end of the line.
    std::string text(std::string_view what) {
        expect(!left.empty() && !left.front().empty(), what);
        return next();
    }
    // The default limit is the largest int, which lets callers narrow the result without loss.
    // Zero and negative numbers are refused.
    long long number(long long most = std::numeric_limits<int>::max()) {
        const std::string what = textOf("a number from 1 to {}", most);
        const long long value = longOf(text(what));
        expect(value >= 1 && value <= most, what);
        return value;
    }
};
}  // namespace

// An empty XDG_DATA_HOME counts as unset. Without HOME too, the path starts at the current folder.
static std::string userFolder() {
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder)
        return std::string(folder) + "/threelanes";
    const char* home = std::getenv("HOME");
    return std::string(home ? home : ".") + "/.local/share/threelanes";
}
static std::string checkedSetting(Words& words) {
    const std::string assignment = words.text("NAME=VALUE");
    // Tried on a temporary set of settings, so a bad name or value stops the program's start and
    // not the game later. The text itself is what is kept.
    if (const std::string problem = Settings(SETTINGS).set(assignment); !problem.empty())
        throw std::invalid_argument(problem);
    return assignment;
}
static std::string checkedDate(Words& words) {
    constexpr const char* WHAT = "a date such as 2026-05-01";
    const std::string date = words.text(WHAT);
    DateTime parsed;
    // The parsed date serves as a check and is dropped.
    words.expect(DateTime::read(date, parsed), WHAT);
    return date;
}
static bool meansBefore(Words& words) {
    constexpr const char* WHAT = "before or after behind its number";
    const std::string moment = words.text(WHAT);
    words.expect(moment == "before" || moment == "after", WHAT);
    return moment == "before";
}

// The words behind the program's name; --data=DIR stands for two.
static std::vector<std::string> wordsOf(int count, char** given) {
    std::vector<std::string> words;
    for (int i = 1; i < count; ++i) {
        const std::string_view word = given[i];
        // Split at the first "=" and only behind leading dashes: "--set=a=1" becomes "--set" and
        // "a=1", while the "a=1" in "--set a=1" stays whole.
        const std::size_t end = word.starts_with("--") ? word.find('=') : word.npos;
        words.emplace_back(word.substr(0, end));
        if (end != word.npos)
            words.emplace_back(word.substr(end + 1));
    }
    return words;
}

CommandLine::CommandLine(int count, char** given) {
    // The default comes before the options are read, so that --data can replace it.
    game.folders.data = userFolder();
    const std::vector<std::string> all = wordsOf(count, given);
    for (Words words{all}; !words.left.empty();) {
        // Words keeps the option's name for its error messages. Reading a value doesn't change it,
        // so the reference holds for the whole pass. A repeated option replaces the earlier value,
        // but settings from --set are collected in order.
        const std::string& option = words.option = words.next();
        if (option == "--data")
            game.folders.data = words.text("a folder");
        else if (option == "--set")
            game.settings.push_back(checkedSetting(words));
        else if (option == "--seed")
            game.seed = std::uint64_t(words.number(std::numeric_limits<long long>::max()));
        else if (option == "--date")
            game.date = checkedDate(words);
        else if (option == "--offscreen")
            offscreen = true;
        else if (option == "--drive")
            drive = true;
        else if (option == "--help" || option == "-h")
            help = true;
        else if (option == "--version")
            version = true;
        else if (option == "--size") {
            // Takes two words, the width first, each from 1 to 8192.
            game.width = int(words.number(LARGEST_SIDE));
            game.height = int(words.number(LARGEST_SIDE));
        } else if (option == "--die-at-save") {
            // "--die-at-save 3 before" gives 3 and true. The number must be read first, and the
            // second word can't be left out.
            game.dieAtSave = int(words.number());
            game.dieBefore = meansBefore(words);
        } else
            throw std::invalid_argument("there is no option " + option);
    }
}

std::string CommandLine::helpText() {
    std::string text = HELP;
    // A fresh set, so the help lists the defaults even if --set was given too.
    const Settings settings(SETTINGS);
    for (const Setting& setting : settings.all()) {
        std::string start = "  " + setting.name + "=" + setting.value;
        // A start of 22 characters or more leaves no gap before the explanation, so it gets a line
        // of its own. The exchange empties it, and the padding then makes 22 spaces for the next
        // line. A short one such as "  a=1" gets 17 spaces.
        if (start.size() >= TEXT_COLUMN)
            text += std::exchange(start, "") + "\n";
        start.resize(TEXT_COLUMN, ' ');
        text += start + setting.what + (setting.choices.empty() ? "" : " [" + setting.choices + "]") + "\n";
    }
    return text;
}
