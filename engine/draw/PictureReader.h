#pragma once
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

class Picture;

// Decodes textures on worker threads, in the order of the requests. Part of Pictures.
class PictureReader {
public:
    ~PictureReader();
    void begin(std::string_view name, std::string file, bool urgent = false);  // An urgent one goes before all that are not.
    bool busy();                                                               // something is still to be read or taken
    bool finished(std::string& name);                                          // of one that take() gives without waiting
    // Waits for a texture that is being decoded. Returns false when it wasn't requested, or hadn't been started and is now cancelled.
    bool take(std::string_view name, Picture*& picture);  // null: missing or damaged
    void pass(double seconds);
    void dropIdle(double since);  // what was last requested more than these seconds ago
private:
    void read();
    struct Job {
        std::string name, file;
        Picture* picture = nullptr;
        bool urgent = false, wanted = true;
        double idle = 0;  // seconds since it was last requested
        enum { Waits, Reads, Done } state = Waits;
    };
    std::vector<Job*>::iterator find(std::string_view name);
    std::vector<Job*> jobs;
    std::mutex mutex;
    std::condition_variable changed;
    std::thread threads[3];  // They begin with the first texture
    bool ending = false;
};
