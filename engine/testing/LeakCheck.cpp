// Linked into every sanitized program, so that only our own leaks are reported.

#include <fontconfig/fontconfig.h>

// The graphics drivers stay mapped: what they keep can then still be traced to them.
extern "C" int dlclose(void*) {
    return 0;
}

namespace {

struct FontconfigEnd {
    ~FontconfigEnd() { FcFini(); }
} g_fontconfigEnd;

}  // namespace
