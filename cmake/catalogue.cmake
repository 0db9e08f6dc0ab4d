# Names every packaged file to the compiler: "assets/catalogue.h", made while configuring, so that it is
# there before anything that includes it is compiled. A change of the list configures again by itself.
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS
    ${CMAKE_SOURCE_DIR}/assets/catalogue.txt ${CMAKE_SOURCE_DIR}/assets/catalogue.py)
execute_process(
    COMMAND /usr/bin/python3 ${CMAKE_SOURCE_DIR}/assets/catalogue.py ${CMAKE_BINARY_DIR}/generated/assets
    COMMAND_ERROR_IS_FATAL ANY)
