import { readFileSync, writeFileSync } from 'node:fs'
import { brotliCompressSync, constants } from 'node:zlib'
import { learnedFile, sizes } from '../ratings'
import { roles } from '../rolesOf'
import { signsOf } from '../signsOf'
import { learn } from './learn'
import { examplesFile, lessonOf, packedExamples, sectionsOf } from './lessons'

// Has the reader learn from the examples, and from those in files that are named behind it: see the README beside it.
// npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts

const added = process.argv.slice(2).filter((name) => name.endsWith('.txt'))
const packed = [packedExamples(), ...added.map((name) => `2\n${readFileSync(name, 'utf8').trim()}`)].join('\f')

const lessons = sectionsOf(packed).flatMap(({ times, examples }) => {
  const own = examples.map((example) => {
    const lesson = lessonOf(example)
    return [signsOf(lesson.words), lesson.roles.map((role) => roles.indexOf(role))] as const
  })
  return Array.from({ length: times }, () => own).flat()
})
const goesOn = roles.indexOf('goesOn')
// What goes on has begun.
const impossible = roles.flatMap((role, place) => (/^(?:begins|goesOn)$/.test(role) ? [] : [[place, goesOn] as const]))
learn(lessons, { ...sizes, impossible, rounds: 9, hidden: 0.3 }, learnedFile)
if (added.length > 0)
  writeFileSync(examplesFile, brotliCompressSync(packed, { params: { [constants.BROTLI_PARAM_LGWIN]: 24 } }))
