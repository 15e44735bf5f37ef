import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { brotliCompressSync, constants } from 'node:zlib'
import { learnedFile, sizes } from '../ratings'
import { roles } from '../rolesOf'
import { signsOf } from '../signsOf'
import { learn } from './learn'
import { examplesFile, examplesIn, lessonOf, packedExamples, sectionsOf } from './lessons'

// Has the reader learn from the examples, or go on with those in files that are named behind it: see the README beside it.
// npm run script -- platform/host/design/plan/brief/reading/teaching/teach.ts

const added = process.argv
  .slice(2)
  .filter((name) => name.endsWith('.txt'))
  .flatMap((name) => examplesIn(readFileSync(name, 'utf8')))
/** Every twentieth is no lesson. */
const [exam, taught] = [true, false].map((isExam) =>
  added.filter((_, place) => (place % 20 === 0) === isExam).join('\n'),
)
const lessonsIn = (sections: string) =>
  sectionsOf(sections).flatMap(({ times, examples }) => {
    const own = examples.map((example) => {
      const lesson = lessonOf(example)
      return [signsOf(lesson.words), lesson.roles.map((role) => roles.indexOf(role))] as const
    })
    return Array.from({ length: times }, () => own).flat()
  })

const goesOn = roles.indexOf('goesOn')
const settings = {
  ...sizes,
  // What goes on has begun.
  impossible: roles.flatMap((role, place) => (/^(?:begins|goesOn)$/.test(role) ? [] : [[place, goesOn] as const])),
  hidden: 0.3,
}
const known = packedExamples()
if (added.length === 0) learn(lessonsIn(known), { ...settings, rounds: 9 }, learnedFile)
else {
  // With half of the others it forgets nothing.
  const lessons = [...lessonsIn(`1\n${taught}`), ...lessonsIn(known).filter((_, place) => place % 2 === 0)]
  learn(lessons, { ...settings, rounds: 7, former: fileURLToPath(learnedFile), goesOn: true }, learnedFile)
  const packed = [known, `1\n${taught}`, `0\n${exam}`].join('\f')
  writeFileSync(examplesFile, brotliCompressSync(packed, { params: { [constants.BROTLI_PARAM_LGWIN]: 24 } }))
}
