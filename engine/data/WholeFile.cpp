#include "engine/data/WholeFile.h"
#include <cerrno>
#include <cstdio>
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

static constexpr long long LARGEST = 512 << 20;  // bytes; a larger file is no saved game
static constexpr const char* UNFINISHED = ".part";

// Calls again what a signal interrupted.
template <class Call> static ssize_t patiently(Call call) {
    ssize_t answer;
    while ((answer = call()) < 0 && errno == EINTR)
        continue;
    return answer;
}

static bool readAll(int file, std::string& into) {
    struct stat about = {};
    if (fstat(file, &about) != 0)
        return false;
    if (!S_ISREG(about.st_mode)) {
        errno = EINVAL;
        return false;
    }
    if (about.st_size > LARGEST) {
        errno = EFBIG;
        return false;
    }
    into.resize(std::size_t(about.st_size));
    std::size_t have = 0;
    while (have < into.size()) {
        const ssize_t count = patiently([&] { return ::read(file, into.data() + have, into.size() - have); });
        if (count < 0)
            return false;
        if (count == 0)
            break;
        have += std::size_t(count);
    }
    into.resize(have);
    return true;
}
bool WholeFile::read(const std::string& path, std::string& into) {
    into.clear();
    // A pipe in the file's place would make open() wait for a writer.
    const int file = ::open(path.c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK);
    const bool good = file >= 0 && readAll(file, into);
    const int fault = errno;
    if (file >= 0)
        ::close(file);
    errno = fault;
    return good;
}

static bool writeAll(int file, const std::string& bytes) {
    for (std::size_t done = 0; done < bytes.size();) {
        const ssize_t count = patiently([&] { return ::write(file, bytes.data() + done, bytes.size() - done); });
        if (count < 0)
            return false;
        done += std::size_t(count);
    }
    return patiently([&] { return fsync(file); }) == 0;
}
bool WholeFile::write(const std::string& path, const std::string& bytes) {
    const std::string side = path + UNFINISHED;
    const int file = ::open(side.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0)
        return false;
    bool good = writeAll(file, bytes);
    int fault = errno;
    if (::close(file) != 0 && good) {
        good = false;
        fault = errno;
    }
    if (good && std::rename(side.c_str(), path.c_str()) != 0) {
        good = false;
        fault = errno;
    }
    if (!good)
        unlink(side.c_str());
    errno = fault;
    return good;
}
