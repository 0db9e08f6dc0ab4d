/*
 * Takes the place of the log's sink for as long as the watch lives, and collects the lines that
 * contain one of a few telltale phrases until they are taken.
 */
#include "driver/LogWatch.h"

#include <algorithm>
#include <cstdio>
#include <utility>

namespace {

constexpr const char* kSigns[] = {
    "assertion:", "missing", "cannot be read", "describes no sprite frames", "no handler",
    "reply to ",  // a callback has thrown, or the server's answer is too long
};

LogWatch* g_current = nullptr;

bool isComplaint(const std::string& line) {
    return std::ranges::any_of(kSigns,
                               [&](const char* sign) { return line.find(sign) != std::string::npos; });
}

}  // namespace

LogWatch::LogWatch(bool echo) {
    g_current = this;
    // The former sink gets no lines in the meantime; it is kept so that the destructor can put it
    // back.
    m_before = engine::Log::setSink([this, echo](const std::string& line) {
        if (echo) std::fprintf(stderr, "%s\n", line.c_str());
        const std::scoped_lock lock(m_lock);
        // Repeats are dropped only against what has not been taken yet, so a complaint can turn up
        // again after a take.
        if (isComplaint(line) && std::ranges::count(m_complaints, line) == 0) m_complaints.push_back(line);
    });
}

LogWatch::~LogWatch() {
    engine::Log::setSink(std::move(m_before));
    g_current = nullptr;
}

std::vector<std::string> LogWatch::takeComplaints() {
    const std::scoped_lock lock(m_lock);
    return std::exchange(m_complaints, {});
}

std::vector<std::string> LogWatch::takeCurrentComplaints() {
    return g_current ? g_current->takeComplaints() : std::vector<std::string>();
}
