# The game's code is compiled as one of three kinds, each with a precompiled header. None of our own headers
# belongs in those: every edit of it would build everything again.

set(library_headers <algorithm> <array> <cmath> <cstdint> <functional> <map> <memory> <optional> <set> <span>
    <string> <string_view> <unordered_map> <vector> <json/value.h>)

# The checks that matter for code that reads bytes take a fifth of the compiler's time and double the objects.
# A null pointer that is followed still stops the program without them.
set(fewer_checks)
if(SANITIZE MATCHES undefined)
    set(fewer_checks -fno-sanitize=null,alignment,object-size,pointer-overflow)
endif()

function(add_kind kind)
    cmake_parse_arguments(arg "" "" "HEADERS;OPTIONS" ${ARGN})
    add_library(${kind}_settings INTERFACE)
    target_link_libraries(${kind}_settings INTERFACE game_settings)
    if(arg_OPTIONS)
        # As a library of its own, so that these options follow those that switch the sanitizers on.
        add_library(${kind}_options INTERFACE)
        target_compile_options(${kind}_options INTERFACE ${arg_OPTIONS})
        target_link_libraries(${kind}_settings INTERFACE ${kind}_options)
    endif()
    file(CONFIGURE OUTPUT generated/Nothing.cpp CONTENT "")
    add_library(${kind}_header OBJECT ${CMAKE_BINARY_DIR}/generated/Nothing.cpp)
    target_link_libraries(${kind}_header PRIVATE ${kind}_settings)
    target_precompile_headers(${kind}_header PRIVATE ${library_headers} ${arg_HEADERS})
    set_property(TARGET ${kind}_header PROPERTY CXX_COMPILER_LAUNCHER
        ${CMAKE_SOURCE_DIR}/cmake/without-old-header ${CMAKE_CXX_COMPILER_LAUNCHER})
endfunction()

add_kind(rules)
add_kind(screens OPTIONS ${fewer_checks})
add_kind(tests OPTIONS ${fewer_checks} HEADERS <filesystem> <gmock/gmock.h> <gtest/gtest.h>)
find_package(GTest REQUIRED)
target_link_libraries(tests_settings INTERFACE GTest::gmock)

function(compile_as kind target)
    target_link_libraries(${target} PRIVATE ${kind}_settings)
    target_precompile_headers(${target} REUSE_FROM ${kind}_header)
endfunction()
