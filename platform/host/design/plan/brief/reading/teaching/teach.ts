import { spawnSync } from 'node:child_process'
import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { brotliCompressSync, constants, gzipSync } from 'node:zlib'
import { memorySize, wordSize } from '../network'
import { learnedFile } from '../ratings'
import { roles } from '../rolesOf'
import { signRows, signsOf } from '../signsOf'
import { examplesFile, lessonOf, packedExamples, sectionsOf } from './lessons'

// Has the reader learn from the examples, and from those in files that are named behind it: see the README beside it.
// npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts

const added = process.argv.slice(2).filter((name) => name.endsWith('.txt'))
const packed = [packedExamples(), ...added.map((name) => `2\n${readFileSync(name, 'utf8').trim()}`)].join('\f')

const lessons = sectionsOf(packed).flatMap(({ times, examples }) => {
  const own = examples.map((example) => {
    const lesson = lessonOf(example)
    return JSON.stringify([signsOf(lesson.words), lesson.roles.map((role) => roles.indexOf(role))])
  })
  return Array.from({ length: times }, () => own).flat()
})
const sizes = [signRows, wordSize, memorySize].map(String)
const { stdout, status } = spawnSync('python3', [fileURLToPath(new URL('learn.py', import.meta.url)), ...sizes], {
  input: lessons.join('\n'),
  // Its learners are as many as may help; threads of their own would only wait for each other.
  env: { ...process.env, OMP_NUM_THREADS: '1', OPENBLAS_NUM_THREADS: '1' },
  maxBuffer: 2 ** 26,
  stdio: ['pipe', 'pipe', 'inherit'],
})
if (status !== 0) throw new Error('Nothing was learned.')
writeFileSync(learnedFile, gzipSync(stdout, { level: 9 }))
if (added.length > 0)
  writeFileSync(examplesFile, brotliCompressSync(packed, { params: { [constants.BROTLI_PARAM_LGWIN]: 24 } }))
