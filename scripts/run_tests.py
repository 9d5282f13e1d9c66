"""Builds and runs the tests whose path contains one of the given names: the work behind `./test NAME...`.

Only the matching C++ tests and the fixtures they include are compiled. They are linked into the program
`some_tests`, which takes its object files from a list that this script writes, so CMake need not run again.
Arguments that start with a dash go to doctest, for example -tc="a shield*" for single cases.
"""
import concurrent.futures
import os
import pathlib
import re
import subprocess
import sys

ROOT = pathlib.Path(__file__).resolve().parent.parent
TESTS = ROOT / 'tests'
BUILD = ROOT / 'build/release'
JOBS = int(os.getenv('JOBS') or os.cpu_count())
PROGRESS = re.compile(r'\[\d+/\d+\]|ninja: (Entering|no work)|-- |.*/ccache ')
MOST_LINES = 80                        # of the compiler, or of one failing test file


def matching(names):
    """The test files that match. A file's own name selects only that file; a name that matches nothing is an error."""
    every = sorted([*TESTS.rglob('*Test.cpp'), *TESTS.rglob('check_*.py')])
    found = []
    for name in names:
        wanted = name.lower()
        matches = ([test for test in every if test.stem.lower() == wanted]
                   or [test for test in every if wanted in test.relative_to(ROOT).as_posix().lower()])
        if not matches:
            sys.exit(f'no path below tests/ contains "{name}"')
        found += matches
    return list(dict.fromkeys(found))


def with_fixtures(sources):
    """The sources, and those that belong to the test headers which they include, directly or not."""
    seen, waiting = set(), [TESTS / 'main.cpp', *sources]
    while waiting:
        path = waiting.pop()
        if path in seen or not path.is_file():
            continue
        seen.add(path)
        for header in re.findall(r'^#include "(tests/[^"]+)"', path.read_text(), re.MULTILINE):
            waiting += [ROOT / header, (ROOT / header).with_suffix('.cpp')]
    return sorted(path for path in seen if path.suffix == '.cpp')


def build(*targets):
    ninja = subprocess.run(['ninja', '-C', BUILD, f'-j{JOBS}', '-k8', *targets], text=True, errors='replace',
                           stdout=subprocess.PIPE, stderr=subprocess.STDOUT)
    for line in [line for line in ninja.stdout.splitlines() if not PROGRESS.match(line)][:MOST_LINES]:
        print(line[:300])
    if ninja.returncode:
        sys.exit('the build failed')


def build_for(sources, scripts):
    objects = [f'tests/CMakeFiles/tests.dir/{source.relative_to(TESTS)}.o' for source in with_fixtures(sources)] if sources else []
    build('build.ninja')               # A new test file becomes a target only now.
    build('art', *objects, *(['threelanes'] if any(script.parent.name == 'play' for script in scripts) else []))
    if sources:
        (BUILD / 'tests/some_tests.txt').write_text('\n'.join(objects))
        build('some_tests')


def ends(lines):
    """What a long output begins and ends with."""
    return lines if len(lines) <= MOST_LINES else [*lines[:MOST_LINES // 2], '...', *lines[-MOST_LINES // 2:]]


def run(name, command, talks):
    """Shows what a test prints if it fails, or if it `talks` because nobody else does."""
    result = subprocess.run(command, cwd=ROOT, text=True, errors='replace', stdout=subprocess.PIPE, stderr=subprocess.STDOUT)
    if result.returncode:
        print(*ends(result.stdout.splitlines()), f'FAILED {name} (exit code {result.returncode})', sep='\n', flush=True)
    else:
        if talks and result.stdout:
            print(result.stdout.rstrip())
        print(f'passed {name}', *re.findall(r'test cases: +(\d+)', result.stdout), flush=True)
    return result.returncode == 0


def main(arguments):
    options = [argument for argument in arguments if argument.startswith('-')]
    tests = matching([argument for argument in arguments if argument not in options])
    sources = [test for test in tests if test.suffix == '.cpp']
    scripts = [test for test in tests if test.suffix == '.py']
    build_for(sources, scripts)
    commands = {script: ['/usr/bin/python3', '-B', script, *([BUILD / 'threelanes'] if script.parent.name == 'play' else [])]
                for script in scripts}
    for source in sources:
        commands[source] = [BUILD / 'tests/some_tests', '--no-intro', f'--source-file=*{source.relative_to(ROOT)}', *options]
    with concurrent.futures.ThreadPoolExecutor(JOBS) as pool:
        passed = list(pool.map(run, [test.relative_to(ROOT) for test in commands], commands.values(), [len(commands) == 1] * len(commands)))
    print(f'{sum(passed)} of {len(passed)} test files passed')
    return not all(passed)


sys.exit(main(sys.argv[1:]))
