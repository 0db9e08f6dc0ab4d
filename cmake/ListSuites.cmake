# Writes a CTest file with one test for each suite of a GoogleTest program.
#
# A process of its own for every single test would spend most of its time starting under the sanitizers.
execute_process(COMMAND ${PROGRAM} --gtest_list_tests OUTPUT_VARIABLE listed RESULT_VARIABLE result)
if(result)
    message(FATAL_ERROR "${PROGRAM} cannot list its tests: ${result}")
endif()
string(REGEX MATCHALL "(^|\n)[^ \n]+\\.[^\n]*" suites "${listed}")
set(tests "")
foreach(suite ${suites})
    string(REGEX REPLACE "^\n?([^ ]+)\\..*$" "\\1" suite "${suite}")
    string(APPEND tests "add_test([=[${suite}]=] [=[${PROGRAM}]=] [=[--gtest_filter=${suite}.*]=])\n"
        "set_tests_properties([=[${suite}]=] PROPERTIES TIMEOUT 300 LABELS ${LABEL})\n")
endforeach()
file(WRITE ${FILE} "${tests}")
