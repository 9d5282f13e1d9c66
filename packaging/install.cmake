# `cmake --install build/release --prefix DIR` makes a folder that plays from anywhere:
# the program finds share/threelanes from its own place in bin/.
install(TARGETS threelanes DESTINATION bin)
install(DIRECTORY content DESTINATION share/threelanes)
install(DIRECTORY ${ART_OUTPUT}/ DESTINATION share/threelanes/art
    PATTERN "*.d" EXCLUDE PATTERN ".*" EXCLUDE PATTERN "sheets" EXCLUDE)

# The entry names the prefix, which is known only when installing.
install(CODE "configure_file(\"${CMAKE_CURRENT_LIST_DIR}/threelanes.desktop.in\"
    \"\$ENV{DESTDIR}\${CMAKE_INSTALL_PREFIX}/share/applications/threelanes.desktop\" @ONLY)")

# The licences of the fonts and the libraries, as Debian's packages state them.
foreach(package fonts-smiley-sans libsdl2-dev libopenal-dev libvorbis-dev libepoxy-dev libfreetype-dev libharfbuzz-dev
        libpng-dev libzstd-dev libpugixml-dev nlohmann-json3-dev libsqlite3-dev libcurl4-openssl-dev libfmt-dev)
    string(REGEX REPLACE "-dev$" "" name ${package})
    file(REAL_PATH /usr/share/doc/${package}/copyright licence)
    install(FILES ${licence} DESTINATION share/doc/threelanes/licences RENAME ${name}.txt)
endforeach()
