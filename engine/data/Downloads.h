#pragma once
#include "engine/base/Current.h"
#include "engine/data/Budget.h"
#include <string>
#include <vector>

struct FormField {
    std::string name, value;
};

// What is to be fetched. Only http and https, also after a redirection.
struct DownloadRequest {
    std::string address;
    std::string file = {};             // "files/…" or "cache/…", where it appears once it is complete. Empty: it is kept in memory
    std::vector<FormField> form = {};  // sent as a POST form, if there is any
    Budget::Download budget = Budget::TEXT;
    bool oneOfMany = false;  // of a list, behind which others shouldn't have to wait
};

// A shared handle to a download, running or finished. The download continues when no handle is left. In a routine:
//
//     Download list = Downloads::current().get(address);
//     AWAIT(until([&] { return list.done(); }));
class Download {
public:
    Download() = default;  // an empty handle, which is done, with an error
    Download(const Download& other);
    Download& operator=(const Download& other);
    ~Download();
    bool done() const;                 // changes only between two frames
    float progress() const;            // 0 … 1; 1 when done
    const std::string& error() const;  // empty while it is running, and if it succeeded
    const std::string& bytes() const;  // the answer, when it is kept in memory
    void cancel();                     // done at once, with an error
    struct State;

private:
    friend class Downloads;
    State* state = nullptr;
};

// Fetches from the web, a few at once, on a thread of its own.
class Downloads : public Current<Downloads> {
public:
    Downloads();
    ~Downloads();  // ends what is under way
    Download get(DownloadRequest request);
    Download get(std::string address) { return get(DownloadRequest{std::move(address)}); }
    void deliver();        // called by the game at the start of each frame: completes what has arrived
    bool busy() const;     // whether a download has not been delivered yet
    static bool online();  // whether this machine has a network at all
private:
    struct Inner;
    Inner* inner;
};
