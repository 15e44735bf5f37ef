import { readFileSync, writeFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { fineness, learnedFile } from '../readWords'
import { learn } from './learn'
import { lessonsIn } from './lessons'

// Has the reader learn from `examples.txt`, in about half a minute: npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts

const examples = readFileSync(new URL('examples.txt', import.meta.url), 'utf8')
const { words, steps } = learn(lessonsIn(examples))
const bytes = Int8Array.from([...words, ...steps], (weight) =>
  Math.max(-127, Math.min(127, Math.round(weight * fineness))),
)
writeFileSync(learnedFile, gzipSync(new Uint8Array(bytes.buffer), { level: 9 }))
