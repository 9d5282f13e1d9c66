/*
 * Answers HTTP requests on a loopback socket from one background thread, one connection after the
 * other. Tests set the answers and fetch the requests heard from their own thread, so both are
 * guarded by the mutex, which serve() holds only while it looks up an answer. The list of
 * connections left open needs no lock: the destructor touches it only after the thread has ended.
 */
#include "tests/engine/data/WebServer.h"
#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

WebServer::WebServer() {
    // Keeps clients that heed this variable from sending the requests to a proxy.
    setenv("no_proxy", "*", 1);
    listener = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof place;
    // The port is still 0, so the system picks a free one, which getsockname() then tells.
    bind(listener, reinterpret_cast<sockaddr*>(&place), size);
    listen(listener, 16);
    getsockname(listener, reinterpret_cast<sockaddr*>(&place), &size);
    port = ntohs(place.sin_port);
    // Comes last, because run() uses the listener.
    thread = std::thread([this] { run(); });
}
WebServer::~WebServer() {
    ending = true;
    // Wakes the thread from accept(), so that it sees ending; otherwise join() could wait forever.
    // The socket is closed only after that, when nobody uses it.
    shutdown(listener, SHUT_RDWR);
    thread.join();
    close(listener);
    for (int connection : open)
        close(connection);
}
void WebServer::raw(const std::string& path, const std::string& bytes) {
    std::lock_guard lock(mutex);
    std::string& answer = answers[path] = bytes;
    // Bytes that don't start like a response are sent exactly as given.
    if (answer.starts_with("HTTP/1.1 "))
        answer.insert(answer.find('\n') + 1, "Connection: close\r\n");
}
std::vector<std::string> WebServer::requests() {
    std::lock_guard lock(mutex);
    return heard;
}
void WebServer::run() {
    while (!ending) {
        const int connection = accept(listener, nullptr, nullptr);
        if (connection >= 0)
            serve(connection);
    }
}
void WebServer::serve(int connection) {
    std::string request;
    std::size_t end, body = 0;
    char piece[4096];
    // Reads up to the blank line and then as many bytes as Content-Length says: with the blank
    // line at 96 and a body of 20, until there are 120.
    while ((end = request.find("\r\n\r\n")) == request.npos || request.size() < end + 4 + body) {
        const ssize_t count = recv(connection, piece, sizeof piece, 0);
        if (count <= 0)
            break;
        request.append(piece, std::size_t(count));
        if (const std::size_t length = request.find("Content-Length: "); length != request.npos)
            body = std::stoul(request.substr(length + 16));
    }
    std::string bytes;
    {
        std::lock_guard lock(mutex);
        heard.push_back(request);
        // The path stands between the first two spaces: "GET /a HTTP/1.1" gives "/a".
        const std::size_t path = request.find(' ') + 1;
        const auto found = answers.find(request.substr(path, request.find(' ', path) - path));
        bytes = found == answers.end() ? "HTTP/1.1 404 Not Found\r\nConnection: close\r\nContent-Length: 0\r\n\r\n" : found->second;
    }
    for (std::size_t sent = 0; sent < bytes.size();) {
        // May take only a part of the bytes, hence the loop. If the client has gone, the flag
        // makes this an error instead of a signal that would end the program.
        const ssize_t count = send(connection, bytes.data() + sent, bytes.size() - sent, MSG_NOSIGNAL);
        if (count <= 0)
            break;
        sent += std::size_t(count);
    }
    // An empty answer means silence: the connection stays open until the destructor, so the client
    // keeps waiting.
    if (bytes.empty())
        open.push_back(connection);
    else
        close(connection);
}
