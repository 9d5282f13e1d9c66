#pragma once
#include "engine/app/SteadyFrames.h"
#include "engine/base/Current.h"
#include "engine/data/Json.h"
#include <functional>

class Game;

// Plays the game from a pipe: one command per line, answered by one line of JSON. Tests, benchmarks and people all use it,
// and its input takes the same path as a player's. Offscreen, time passes only when a command says so. An unknown command or
// a bad argument answers {"error": "…"} and changes nothing.
class Driver : public Current<Driver> {
public:
    static constexpr double FRAME = 1.0 / 60;  // seconds, of an offscreen one

    explicit Driver(Game& game);
    ~Driver();

    // The words after the command. A missing word or a bad number becomes the error that the sender gets.
    class Arguments {
    public:
        explicit Arguments(std::string_view line);
        int count() const { return int(words.size()); }
        const std::string& text(int index) const;
        double number(int index) const;
        double number(int index, double otherwise) const { return index < count() ? number(index) : otherwise; }
        bool isNumber(int index) const;
        bool isOn(int index) const;         // "on" or "off"
        std::string rest(int index) const;  // from that word on, with its blanks
    private:
        std::string line;
        std::vector<std::string> words;
        std::vector<std::size_t> starts;
    };
    using Command = std::function<Json(const Arguments&)>;  // throws Fault to answer an error
    // The first word of `usage` is the command's name: add("give ID COUNT", "adds to an item", …). The command `help` shows both texts.
    void add(std::string_view usage, std::string_view purpose, Command command);
    static Json ok(bool good = true);

    std::string answer(const std::string& line);
    void run();  // Answers standard input until "quit" or its end.

    // For commands: lets frames pass. Offscreen ones count 1/60 s each, else they take their real time.
    void frames(int count, bool drawn = true);
    bool hurry(const std::function<bool()>& done, double seconds);  // offscreen: without drawing, and as fast as it goes
    bool until(const std::function<bool()>& done, double seconds);  // at real speed: for what comes from outside

private:
    Json stats();
    Json help(const Arguments& given) const;
    struct Entry {
        std::string name, usage, purpose;
        Command command;
    };
    Game& game;
    std::vector<Entry> commands;
    class ScreenCommands* screens;
    SteadyFrames watched;
    bool drawing = true;
};
