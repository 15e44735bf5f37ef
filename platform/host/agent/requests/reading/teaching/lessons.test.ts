/*
 * Compares what marksIn reads in marked requests with the marks written into them, and asks for a
 * share of right readings rather than for each one. The shares depend on the learned file and the
 * examples as much as on the code, so a change to any of these can move them.
 */
import { expect, test } from 'vitest'
import { type Marked, marksIn } from '../marks'
import { type Block, blocksIn, isExam, lessonOf, packedExamples, plainOrders } from './lessons'

const readIn = (blocks: readonly Block[]) =>
  blocks
    .flatMap(({ texts, requests }) => requests.map((request) => lessonOf(request, texts)))
    .map((lesson) => ({ ...lesson, read: marksIn(lesson.request, lesson.texts) }))
/** Some of the requests that it hasn't learned from, with what it reads in them. */
const exam = readIn(blocksIn(packedExamples()).filter((_, place) => isExam(place) && place % 8 === 1))
/**
 * An empty list gives 0 / 0, which is NaN and fails each comparison below, so a test without
 * examples doesn’t pass.
 */
const shareOf = (all: readonly boolean[]) => all.filter(Boolean).length / all.length

// The exam takes the places that end in 9 and leave 1 when divided by 8: 9, 49, 89 and so on, one
// block in forty.
test('of requests that it hasn’t learned from the reader marks most words rightly, which tells when it has to be taught again', () => {
  // One shared letter under the same mark is enough; the borders needn’t agree.
  const found = exam.flatMap(({ marks, read }) =>
    marks.map(({ mark, from, to }) => read.some((each) => each.mark === mark && each.from < to && from < each.to)),
  )
  expect(shareOf(found)).toBeGreaterThan(0.7)
})

test('of plain orders hardly any is misread', () => {
  // Punctuation and places may differ, but one wrong mark makes the whole order misread.
  const said = (marks: readonly Pick<Marked, 'mark' | 'text'>[]) =>
    marks.map(({ mark, text }) => `${mark} ${text.match(/[\p{L}\d]+/gu)}`).join()
  const right = readIn(plainOrders()).map(({ marks, read }) => said(marks) === said(read))
  expect(shareOf(right)).toBeGreaterThan(0.97)
})

test('the reader knows how sure it is of a mark', () => {
  const rightOf = (least: number, most: number) =>
    shareOf(
      exam.flatMap(({ marks, read }) =>
        read
          .filter(({ certainty }) => least <= certainty && certainty < most)
          .map(({ mark, from }) => marks.some((each) => each.mark === mark && Math.abs(each.from - from) < 5)),
      ),
    )
  expect(rightOf(0.9, 1)).toBeGreaterThan(0.9)
  expect(rightOf(0, 0.5)).toBeLessThan(0.6)
})

test('a marked request tells what each of its words is there for', () => {
  const { request, marks } = lessonOf('[old: Friday] is off, say [new: Saturday 7 March]', [])
  expect(request).toBe('Friday is off, say Saturday 7 March')
  expect(marks).toEqual([
    { mark: 'old', text: 'Friday', from: 0, to: 6 },
    { mark: 'new', text: 'Saturday 7 March', from: 19, to: 35 },
  ])
})
