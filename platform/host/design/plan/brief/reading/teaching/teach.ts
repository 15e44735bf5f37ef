import { readFileSync, writeFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { fineness, learnedFile } from '../readWords'
import { learn } from './learn'
import { examplesIn, lessonOf } from './lessons'
import { plainForm } from './plainForm'

// Has the reader learn from `examples.txt`, in about a minute: npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts

const examples = examplesIn(readFileSync(new URL('examples.txt', import.meta.url), 'utf8'))
const plainForms = examples.flatMap((example, place) => plainForm(example, place) ?? [])
const { words, steps } = learn([...examples, ...plainForms].map(lessonOf))
const bytes = Int8Array.from([...words, ...steps], (weight) =>
  Math.max(-127, Math.min(127, Math.round(weight * fineness))),
)
writeFileSync(learnedFile, gzipSync(new Uint8Array(bytes.buffer), { level: 9 }))
