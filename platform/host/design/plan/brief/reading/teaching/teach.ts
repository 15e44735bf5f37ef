import { spawnSync } from 'node:child_process'
import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { gzipSync } from 'node:zlib'
import { memorySize, wordSize } from '../network'
import { learnedFile } from '../readWords'
import { roles } from '../rolesOf'
import { signRows, signsOf } from '../signsOf'
import { examplesIn, lessonOf } from './lessons'

// Has the reader learn from the examples, in about a quarter of an hour: npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts
// It needs Python with PyTorch.

/** What the studio itself offers and shows has to be read without a fault. */
const ownTimes = 20

const pathOf = (name: string): string => fileURLToPath(new URL(name, import.meta.url))
const examplesOf = (name: string): readonly string[] => examplesIn(readFileSync(pathOf(name), 'utf8'))
const own = Array.from({ length: ownTimes }, () => examplesOf('own.txt')).flat()
const lessons = [...examplesOf('examples.txt'), ...own].map((example) => {
  const lesson = lessonOf(example)
  return JSON.stringify([signsOf(lesson.words), lesson.roles.map((role) => roles.indexOf(role))])
})
const sizes = [signRows, wordSize, memorySize].map(String)
const { stdout, status } = spawnSync('python3', [pathOf('learn.py'), ...sizes], {
  input: lessons.join('\n'),
  maxBuffer: 2 ** 26,
  stdio: ['pipe', 'pipe', 'inherit'],
})
if (status !== 0) throw new Error('Nothing was learned.')
writeFileSync(learnedFile, gzipSync(stdout, { level: 9 }))
