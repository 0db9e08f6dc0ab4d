# Makes the sample asset package from package/ into build/<preset>/package. It is quick when nothing changed.

# Pictures and skeletons lie enciphered in the package: the tool that packs them and the game that reads them
# take key and mask from here.
set(PACKAGE_KEY 6b1d94e20f5ac87733b8412e9d06f5ac CACHE STRING "Key of the package: 32 hexadecimal digits")
set(PACKAGE_MASK 5c CACHE STRING "Mask of the package's key: 2 hexadecimal digits")

add_custom_target(package ALL
    COMMAND ${CMAKE_SOURCE_DIR}/tools/pack ${CMAKE_BINARY_DIR}/package --key ${PACKAGE_KEY} --mask ${PACKAGE_MASK}
    COMMENT "Packing pictures, sounds and tables" VERBATIM)
