#pragma once
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

class Picture;

// Reads pictures beside the game, in the order in which they were asked for. Part of Pictures.
class PictureReader {
public:
    ~PictureReader();
    void begin(std::string_view name, std::string file);
    bool busy();                       // something is still to be read or taken
    bool finished(std::string& name);  // of one that take() gives without waiting
    // Waits for one that is being read. False: nobody asked for it, or it is still to be begun and forgotten now.
    bool take(std::string_view name, Picture*& picture);  // none: missing or damaged
private:
    void read();
    struct Job {
        std::string name, file;
        Picture* picture = nullptr;
        enum { Waits, Reads, Done } state = Waits;
    };
    std::vector<Job*>::iterator find(std::string_view name);
    std::vector<Job*> jobs;
    std::mutex mutex;
    std::condition_variable changed;
    std::thread thread;  // begins with the first picture
    bool ending = false;
};
