/*
 * Runs the project's checks and turns their results into one line and an exit code. The type
 * check, the linter and the import rules each count as one pass or one failure, while Vitest
 * reports its own numbers; all come as an `Outcome`, so `sum` can add them. A failed check is
 * printed and counted, not thrown, so the later ones still run.
 */
import { execFileSync, fork, spawn } from 'node:child_process'
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { requireChromium } from './chromium'
import { checkImports, checkLeftovers } from './import-rules'
import { Refusal } from './refusal'
import type { Outcome } from './testing/CountingReporter'
import { projectRoot } from './typescript/areas.mjs'

const sum = (outcomes: readonly Outcome[]): Outcome => ({
  passed: outcomes.reduce((total, { passed }) => total + passed, 0),
  failed: outcomes.reduce((total, { failed }) => total + failed, 0),
})

/** Types, linter, then the Node tests, browser tests and journeys; `folders` narrow everything but the types to an area. */
export async function run(folders: string[]): Promise<void> {
  const unknown = folders.find((folder) => !existsSync(join(projectRoot, folder)))
  if (unknown) throw new Refusal(`There is no folder ${unknown}.`)
  // Set before the tests start, since the child process inherits the environment.
  process.env.BRISEL_CHROMIUM = requireChromium()
  const checks = await Promise.all([
    check('types', 'tsc', ['--noEmit', '-p', projectRoot]),
    check('linter', 'biome', [
      'check',
      '--no-errors-on-unmatched',
      '--diagnostic-level=error',
      ...(folders.length > 0 ? folders : ['.']),
    ]),
  ])
  const total = sum([...checks, importRules(folders), await vitest(folders)])
  console.log(`${total.passed} passed, ${total.failed} failed`)
  // Setting the code instead of calling `exit` lets pending output be written first.
  process.exitCode = total.failed > 0 ? 1 : 0
}

async function check(name: string, program: string, args: string[]): Promise<Outcome> {
  const { status, output } = await runProgram(program, args)
  if (status === 0) return { passed: 1, failed: 0 }
  console.log(`${output}\nThe ${name} check failed.`)
  return { passed: 0, failed: 1 }
}

function importRules(folders: readonly string[]): Outcome {
  // `-c` lists tracked files and `-o` new ones that aren't ignored, so a file is checked before it
  // is committed. A listing above 64 MiB (`1 << 26`) would throw.
  const listed = execFileSync(
    'git',
    ['ls-files', '-co', '--exclude-standard', '--', '*.ts', '*.tsx', ...folders.map((folder) => `:(top)${folder}`)],
    {
      cwd: projectRoot,
      encoding: 'utf8',
      maxBuffer: 1 << 26,
    },
  )
  // Git still lists a tracked file that was deleted from disk but not staged, so those are taken
  // out.
  const deleted = new Set(execFileSync('git', ['ls-files', '-d'], { cwd: projectRoot, encoding: 'utf8' }).split('\n'))
  const files = listed.split('\n').filter((file) => /\.tsx?$/.test(file) && !deleted.has(file))
  const problems = [...checkImports(files), ...(folders.length > 0 ? [] : checkLeftovers(files))]
  for (const problem of problems) console.log(problem)
  return problems.length === 0 ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }
}

function vitest(folders: readonly string[]): Promise<Outcome> {
  const reporters = ['default', './tools/testing/CountingReporter.ts'].map((name) => `--reporter=${name}`)
  return new Promise((resolve) => {
    const program = join(projectRoot, 'node_modules', 'vitest', 'vitest.mjs')
    // `fork` opens a message channel to the child, which the counts come through. An area without
    // tests passes.
    const child = fork(program, ['run', '--passWithNoTests', ...reporters, ...folders], { cwd: projectRoot })
    // Stands if no message comes: exit status 1 then gives 0 passed and 1 failed, while a reported
    // 3 failed stays 3.
    let counted: Outcome = { passed: 0, failed: 0 }
    child.on('message', (outcome: Outcome) => {
      counted = outcome
    })
    // A file that can't even be loaded fails the run without a test of its own.
    child.on('exit', (status) => resolve({ ...counted, failed: counted.failed || (status === 0 ? 0 : 1) }))
  })
}

/**
 * The promise never rejects: a program that can't be started gives status 1 and the error's
 * message as output.
 */
function runProgram(program: string, args: readonly string[]): Promise<{ status: number; output: string }> {
  return new Promise((resolve) => {
    // On Windows the entries in `.bin` are command scripts, which need a shell.
    const child = spawn(join(projectRoot, 'node_modules', '.bin', program), args, {
      cwd: projectRoot,
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
    })
    // Joined as bytes and decoded once, because a piece can end in the middle of a character.
    const pieces: Buffer[] = []
    child.stdout.on('data', (piece) => pieces.push(piece))
    child.stderr.on('data', (piece) => pieces.push(piece))
    child.on('error', (error) => resolve({ status: 1, output: error.message }))
    // `close` waits until both streams have ended. The status is null when a signal stopped the
    // program, which counts as a failure.
    child.on('close', (status) => resolve({ status: status ?? 1, output: Buffer.concat(pieces).toString() }))
  })
}
