/*
 * Puts a function of its own in front of each listed system call, so that calls can be counted and
 * made to fail. Most of them first ask fails(), which decides by the Fault that watch() stored,
 * and hand the call to the next definition in load order if it says no. The state is kept per
 * thread, so calls on other threads are neither counted nor failed.
 */
#include "tests/engine/data/SystemCalls.h"
#include <cerrno>
#include <dlfcn.h>

// Copying a Fault copies only the view of its names, so the text behind it must live until stop().
static thread_local SystemCalls::Fault wanted;
static thread_local int seen = -1;  // −1 while nothing is watched
static thread_local const char* failed = "";

void SystemCalls::watch(const Fault& fault) {
    wanted = fault;
    seen = 0;
    failed = "";
}
int SystemCalls::stop() {
    // Leaves failed as it is, so lastFailed() can still be asked afterwards.
    const int count = seen;
    seen = -1;
    return count;
}
const char* SystemCalls::lastFailed() { return failed; }

static bool fails(std::string_view name) {
    // A name counts wherever it occurs in the list, even inside a longer one: "fcntl64" lets fcntl
    // count too.
    if (seen < 0 || (!wanted.names.empty() && wanted.names.find(name) == wanted.names.npos))
        return false;
    ++seen;
    // With call = 3 the first two matching calls go through and the third fails; the fourth fails
    // only if the fault is lasting.
    if (wanted.call == 0 || seen < wanted.call || (seen > wanted.call && !wanted.lasting))
        return false;
    // Ends with a zero because every caller passes a literal, whose storage also outlasts the
    // call.
    failed = name.data();
    errno = wanted.error;
    return true;
}

// The symbols of this program go before those of the libraries, for the libraries, too. Each function has its system name
// only as a symbol, because the headers declare some of them differently.
#define WATCHED(name, type, failure, parameters, arguments) \
    extern "C" type watched_##name parameters asm(#name); \
    type watched_##name parameters { \
        static const auto next = reinterpret_cast<type(*) parameters>(dlsym(RTLD_NEXT, #name)); \
        return fails(#name) ? failure : next arguments; \
    }
using Text = const char*;
// The mode is passed on even where the caller gave none; the system's function looks at it only if
// the flags ask for it.
WATCHED(open, int, -1, (Text path, int flags, unsigned mode), (path, flags, mode))
WATCHED(open64, int, -1, (Text path, int flags, unsigned mode), (path, flags, mode))
WATCHED(openat, int, -1, (int folder, Text path, int flags, unsigned mode), (folder, path, flags, mode))
WATCHED(fdopendir, void*, nullptr, (int folder), (folder))
WATCHED(opendir, void*, nullptr, (Text path), (path))
WATCHED(readdir, void*, nullptr, (void* folder), (folder))
WATCHED(read, long, -1, (int file, void* into, unsigned long size), (file, into, size))
WATCHED(pread64, long, -1, (int file, void* into, unsigned long size, long at), (file, into, size, at))
WATCHED(write, long, -1, (int file, const void* from, unsigned long size), (file, from, size))
WATCHED(pwrite64, long, -1, (int file, const void* from, unsigned long size, long at), (file, from, size, at))
WATCHED(ftruncate64, int, -1, (int file, long size), (file, size))
WATCHED(rename, int, -1, (Text from, Text to), (from, to))
WATCHED(remove, int, -1, (Text path), (path))
WATCHED(unlink, int, -1, (Text path), (path))
WATCHED(unlinkat, int, -1, (int folder, Text path, int flags), (folder, path, flags))
WATCHED(mkdir, int, -1, (Text path, unsigned mode), (path, mode))
WATCHED(access, int, -1, (Text path, int mode), (path, mode))
WATCHED(stat, int, -1, (Text path, void* into), (path, into))
WATCHED(stat64, int, -1, (Text path, void* into), (path, into))
WATCHED(lstat, int, -1, (Text path, void* into), (path, into))
WATCHED(lstat64, int, -1, (Text path, void* into), (path, into))
WATCHED(fstat, int, -1, (int file, void* into), (file, into))
WATCHED(fstat64, int, -1, (int file, void* into), (file, into))
WATCHED(flock, int, -1, (int file, int operation), (file, operation))
WATCHED(fcntl, int, -1, (int file, int operation, void* with), (file, operation, with))
WATCHED(fcntl64, int, -1, (int file, int operation, void* with), (file, operation, with))
WATCHED(mmap64, void*, reinterpret_cast<void*>(-1), (void* at, unsigned long size, int access, int flags, int file, long from),
        (at, size, access, flags, file, from))

// No test pulls the plug, so none waits for the disk.
extern "C" int watched_fsync(int file) asm("fsync");
extern "C" int watched_fdatasync(int file) asm("fdatasync");
// Nothing is handed on here, but the call is still counted and can fail like the others.
int watched_fsync(int) { return fails("fsync") ? -1 : 0; }
int watched_fdatasync(int) { return fails("fdatasync") ? -1 : 0; }

// A close that fails has closed the file all the same.
extern "C" int watched_close(int file) asm("close");
int watched_close(int file) {
    static const auto next = reinterpret_cast<int (*)(int)>(dlsym(RTLD_NEXT, "close"));
    // Comes before fails(), so that the descriptor isn't leaked and the real close can't overwrite
    // the errno that fails() sets.
    const int answer = next(file);
    return fails("close") ? -1 : answer;
}
