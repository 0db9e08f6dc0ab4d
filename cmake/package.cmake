# Makes the sample asset package from package/ into build/<preset>/package. It is quick when nothing changed.
add_custom_target(package ALL
    COMMAND ${CMAKE_SOURCE_DIR}/tools/pack ${CMAKE_BINARY_DIR}/package
    COMMENT "Packing pictures, sounds and tables" VERBATIM)
