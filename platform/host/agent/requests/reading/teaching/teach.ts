/*
 * Turns marked requests into pairs of signs and roles, one of each per word, and hands them to
 * learn together with the file for the result. Plain orders are multiplied by varied and together,
 * with material from the other blocks. Files named on the command line join the packed examples,
 * which are stored again at the very end.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { brotliCompressSync } from 'node:zlib'
import { itemAt } from 'basics/lists'
import { learnedFile as ofBriefs } from '../../../../design/plan/brief/reading/ratings'
import { learn } from '../../../../design/plan/brief/reading/teaching/learn'
import { wordsOf } from '../../../../design/plan/brief/reading/wordsOf'
import { isPossible, learnedFile, roles, sizes } from '../marks'
import { signsIn } from '../signsIn'
import {
  type Block,
  blocksIn,
  examplesFile,
  isExam,
  type Lesson,
  lessonOf,
  packedExamples,
  plainOrders,
  rolesIn,
} from './lessons'
import { materialOf, together, varied } from './varied'

// Has the reader learn from the marked requests, and from those in files that are named behind it: see the README beside it.
// npm run script -- platform/host/agent/requests/reading/teaching/teach.ts

const added = process.argv.slice(2).filter((name) => name.endsWith('.txt'))
/**
 * Added blocks come last, so the earlier ones keep their places and with them their part as lesson
 * or exam. The line breaks between let blocksIn see where the next heading starts.
 */
const packed = [packedExamples(), ...added.map((name) => readFileSync(name, 'utf8').trim())].join('\n\n')
const blocks = blocksIn(packed).filter((_, place) => !isExam(place))
/** Each of them is read so many times again, about other designs. */
const timesOfOrders = 5

let seed = 1
/** The same numbers from 0 to 1 each time. */
const random = (): number => {
  // The product stays below 2 ** 53 and so is exact. The seed never becomes 0 or the modulus,
  // which keeps each number strictly between 0 and 1, as picking from a list by its length needs.
  seed = (seed * 48271) % 0x7fffffff
  return seed / 0x7fffffff
}

const material = {
  en: materialOf(blocks.filter(({ language }) => language === 'en')),
  de: materialOf(blocks.filter(({ language }) => language === 'de')),
}
function another(block: Block, request: string): Lesson {
  const lesson = varied(block, request, material[block.language], random)
  // About 15 in 100 get a second request of the same block behind them, which may be the same one
  // again.
  if (random() > 0.15) return lesson
  const other = itemAt(block.requests, Math.floor(random() * block.requests.length))
  return together(
    lesson,
    lessonOf(other, lesson.texts),
    itemAt(['. ', '\n', ', and ', '! ', ' '], Math.floor(random() * 5)),
  )
}
const lessonsOf = (blocks: readonly Block[], times: number): readonly Lesson[] =>
  blocks.flatMap((block) =>
    block.requests.flatMap((request) => [
      lessonOf(request, block.texts),
      ...Array.from({ length: times }, () => another(block, request)),
    ]),
  )
/**
 * The marked blocks are taken once as they are, while each plain order gives six lessons: itself
 * and five variations.
 */
const lessons = [...lessonsOf(blocks, 0), ...lessonsOf(plainOrders(), timesOfOrders)]

learn(
  lessons
    .map((lesson) => [signsIn(lesson.request, wordsOf(lesson.request), lesson.texts), rolesIn(lesson)] as const)
    .filter(([signs]) => signs.length > 0),
  {
    ...sizes,
    impossible: roles.flatMap((before) =>
      roles.flatMap((role) => (isPossible(before, role) ? [] : [[before, role] as const])),
    ),
    rounds: 7,
    hidden: 0.3,
    former: fileURLToPath(ofBriefs),
  },
  learnedFile,
)
// This stores the exam blocks too, since packed was joined before they were left out. If learn
// throws, the old examples remain.
if (added.length > 0) writeFileSync(examplesFile, brotliCompressSync(packed))
