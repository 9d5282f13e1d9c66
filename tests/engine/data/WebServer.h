#pragma once
#include <atomic>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

// A web server on 127.0.0.1 that answers each path with given bytes, headers included, and then ends the connection.
class WebServer {
public:
    WebServer();
    ~WebServer();
    std::string address(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(port) + path; }
    void answer(const std::string& path, const std::string& body) {
        raw(path, "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n" + body);
    }
    void raw(const std::string& path, const std::string& bytes);
    void never(const std::string& path) { raw(path, ""); }  // takes the request and stays silent
    std::vector<std::string> requests();

private:
    void run();
    void serve(int connection);
    int listener, port;
    std::atomic<bool> ending = false;
    std::mutex mutex;
    std::map<std::string, std::string> answers;
    std::vector<std::string> heard;
    std::vector<int> open;
    std::thread thread;
};
