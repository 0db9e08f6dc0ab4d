// Linked into every sanitized program, so that only our own leaks are reported, and quickly.

#include <fontconfig/fontconfig.h>

// The graphics drivers stay mapped: what they keep can then still be traced to them.
extern "C" int dlclose(void*) {
    return 0;
}

// Freed memory is watched for 32 MB instead of 256: fetching fresh pages took a third of a test's time.
extern "C" const char* __asan_default_options() {
    return "quarantine_size_mb=32";
}

namespace {

struct FontconfigEnd {
    ~FontconfigEnd() { FcFini(); }
} g_fontconfigEnd;

}  // namespace
