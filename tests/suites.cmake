# Read by ctest before each run: a test for each suite of the program `tests`, so that the game
# starts once for a file of tests and not once for each of them.
execute_process(COMMAND ${tests} --gtest_list_tests OUTPUT_VARIABLE listed RESULT_VARIABLE failed)
if(failed)
  add_test(${tests} ${tests} --gtest_list_tests)  # says why
endif()
string(REGEX MATCHALL "(^|\n)[^ \n]+\\." suites "${listed}")
foreach(suite ${suites})
  string(STRIP ${suite} suite)
  string(REGEX REPLACE "\\.$" "" name ${suite})
  add_test(${name} ${tests} --gtest_brief=1 --gtest_filter=${suite}*)
  set_tests_properties(${name} PROPERTIES TIMEOUT 600)
endforeach()
