import { spawnSync } from 'node:child_process'
import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { gzipSync } from 'node:zlib'
import { memorySize, wordSize } from '../network'
import { learnedFile } from '../readWords'
import { roles } from '../rolesOf'
import { signRows, signsOf } from '../signsOf'
import { examplesIn, lessonOf } from './lessons'

// Has the reader learn from the examples, in about an hour: npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts
// It needs Python with PyTorch, and OpenBLAS below that: without it, it takes ten times as long.

/** How often it sees each example: what most people write counts more than the rest, and what the studio itself offers has to be read without a fault. */
const times = { 'examples.txt': 1, 'everyday.txt': 1, 'ordinary.txt': 2, 'own.txt': 10 }

const pathOf = (name: string): string => fileURLToPath(new URL(name, import.meta.url))
const lessons = Object.entries(times).flatMap(([name, count]) => {
  const own = examplesIn(readFileSync(pathOf(name), 'utf8')).map((example) => {
    const lesson = lessonOf(example)
    return JSON.stringify([signsOf(lesson.words), lesson.roles.map((role) => roles.indexOf(role))])
  })
  return Array.from({ length: count }, () => own).flat()
})
const sizes = [signRows, wordSize, memorySize].map(String)
const { stdout, status } = spawnSync('python3', [pathOf('learn.py'), ...sizes], {
  input: lessons.join('\n'),
  // Its learners are as many as may help; threads of their own would only wait for each other.
  env: { ...process.env, OMP_NUM_THREADS: '1', OPENBLAS_NUM_THREADS: '1' },
  maxBuffer: 2 ** 26,
  stdio: ['pipe', 'pipe', 'inherit'],
})
if (status !== 0) throw new Error('Nothing was learned.')
writeFileSync(learnedFile, gzipSync(stdout, { level: 9 }))
