import { spawnSync } from 'node:child_process'
import { writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { gzipSync } from 'node:zlib'
import type { Sizes } from '../network'

/** The rows that stand for each word, and its role. */
export type Lesson = readonly [signs: readonly (readonly number[])[], roles: readonly number[]]

interface Settings extends Sizes {
  /** Roles that never follow each other. */
  readonly impossible: readonly (readonly [before: number, after: number])[]
  /** How often each lesson is read. */
  readonly rounds: number
  /** The share of numbers that are hidden while it learns: the more, the fewer lessons there are. */
  readonly hidden: number
  /** A file with what a network has learned before, which it begins with: what that one knew of words, or everything to go on from there. */
  readonly former?: string
  readonly goesOn?: boolean
}

/** Has a network learn from lessons, and writes down what it has learned. */
export function learn(lessons: readonly Lesson[], settings: Settings, file: URL): void {
  const { stdout, status } = spawnSync(
    // The system's own, which its PyTorch belongs to
    '/usr/bin/python3',
    [fileURLToPath(new URL('learn.py', import.meta.url)), JSON.stringify(settings)],
    {
      input: lessons.map((lesson) => JSON.stringify(lesson)).join('\n'),
      // Its learners are as many as may help; threads of their own would only wait for each other.
      env: { ...process.env, OMP_NUM_THREADS: '1', OPENBLAS_NUM_THREADS: '1' },
      maxBuffer: 2 ** 26,
      stdio: ['pipe', 'pipe', 'inherit'],
    },
  )
  if (status !== 0) throw new Error('Nothing was learned.')
  writeFileSync(file, gzipSync(stdout, { level: 9 }))
}
