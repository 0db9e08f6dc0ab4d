/*
 * Formats lines and passes each to the sink or to standard error under one mutex, so that lines of
 * several threads do not mix.
 */
#include "engine/base/Log.h"

#include <cstdarg>
#include <cstdio>
#include <mutex>
#include <utility>

namespace engine {
namespace {

std::mutex g_mutex;

std::function<void(const std::string&)>& sink() {
    // Never destroyed: tables and counters still log when the process ends.
    static auto& set = *new std::function<void(const std::string&)>;
    return set;
}

// The mutex is not recursive, so a sink must not log anything itself.
void write(const std::string& line) {
    const std::scoped_lock lock(g_mutex);
    if (sink()) {
        sink()(line);
    } else {
        std::fprintf(stderr, "%s\n", line.c_str());
    }
}

}  // namespace

void Log::line(const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    va_list measured;
    va_copy(measured, arguments);
    // The first pass only measures. It uses up its argument list, hence the copy. A format that
    // fails gives a negative length and so an empty line.
    const int length = std::vsnprintf(nullptr, 0, format, measured);
    va_end(measured);
    std::string text(length > 0 ? length : 0, '\0');
    std::vsnprintf(text.data(), text.size() + 1, format, arguments);
    va_end(arguments);
    write(text);
}

void Log::assertion(const char* text, const char* source, const char* function, int line) {
    Log::line("assertion: %s (%s, %s:%d)", text, function, source, line);
}

Log::Sink Log::setSink(Sink taker) {
    const std::scoped_lock lock(g_mutex);
    return std::exchange(sink(), std::move(taker));
}

}  // namespace engine
