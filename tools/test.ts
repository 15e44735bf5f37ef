import { execFileSync, spawn } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { requireChromium } from './chromium'
import { checkImports, checkLeftovers } from './import-rules'
import { projectRoot } from './typescript/areas.mjs'

interface Outcome {
  readonly passed: number
  readonly failed: number
}

const sum = (outcomes: readonly Outcome[]): Outcome => ({
  passed: outcomes.reduce((total, { passed }) => total + passed, 0),
  failed: outcomes.reduce((total, { failed }) => total + failed, 0),
})

/** Types, linter, then the Node tests, browser tests and journeys; `folders` narrow everything but the types to an area. */
export async function run(folders: string[]): Promise<void> {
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
  process.exitCode = total.failed > 0 ? 1 : 0
}

async function check(name: string, program: string, args: string[]): Promise<Outcome> {
  const { status, output } = await runProgram(program, args)
  if (status === 0) return { passed: 1, failed: 0 }
  console.log(`${output}\nThe ${name} check failed.`)
  return { passed: 0, failed: 1 }
}

function importRules(folders: readonly string[]): Outcome {
  const listed = execFileSync(
    'git',
    ['ls-files', '-co', '--exclude-standard', '--', '*.ts', '*.tsx', ...folders.map((folder) => `:(top)${folder}`)],
    {
      cwd: projectRoot,
      encoding: 'utf8',
      maxBuffer: 1 << 26,
    },
  )
  const deleted = new Set(execFileSync('git', ['ls-files', '-d'], { cwd: projectRoot, encoding: 'utf8' }).split('\n'))
  const files = listed.split('\n').filter((file) => /\.tsx?$/.test(file) && !deleted.has(file))
  const problems = [...checkImports(files), ...(folders.length > 0 ? [] : checkLeftovers(files))]
  for (const problem of problems) console.log(problem)
  return problems.length === 0 ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 }
}

async function vitest(folders: readonly string[]): Promise<Outcome> {
  const folder = mkdtempSync(join(tmpdir(), 'brisel-test-'))
  const report = join(folder, 'report.json')
  try {
    const { status } = await runProgram(
      'vitest',
      ['run', '--passWithNoTests', '--reporter=default', '--reporter=json', `--outputFile.json=${report}`, ...folders],
      'shown',
    )
    const counts = JSON.parse(readFileSync(report, 'utf8')) as { numPassedTests: number; numFailedTests: number }
    // A file that can't even be loaded fails the run without a test of its own.
    const failed = counts.numFailedTests || (status === 0 ? 0 : 1)
    return { passed: counts.numPassedTests, failed }
  } catch {
    return { passed: 0, failed: 1 }
  } finally {
    rmSync(folder, { recursive: true, force: true })
  }
}

function runProgram(
  program: string,
  args: readonly string[],
  shown?: 'shown',
): Promise<{ status: number; output: string }> {
  return new Promise((resolve) => {
    const child = spawn(join(projectRoot, 'node_modules', '.bin', program), args, {
      env: { ...process.env, VITE_CONFIG_NATIVE_IGNORE_WARNING: 'true' },
      cwd: projectRoot,
      stdio: ['ignore', shown ? 'inherit' : 'pipe', shown ? 'inherit' : 'pipe'],
      shell: process.platform === 'win32',
    })
    const pieces: Buffer[] = []
    child.stdout?.on('data', (piece) => pieces.push(piece))
    child.stderr?.on('data', (piece) => pieces.push(piece))
    child.on('error', (error) => resolve({ status: 1, output: error.message }))
    child.on('close', (status) => resolve({ status: status ?? 1, output: Buffer.concat(pieces).toString() }))
  })
}
