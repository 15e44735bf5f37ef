import { expect, test } from 'vitest'
import { marksIn } from '../marks'
import { blocksIn, isExam, lessonOf, packedExamples } from './lessons'

/** Requests that it hasn't learned from, with what it reads in them. */
const exam = blocksIn(packedExamples())
  .filter((_, place) => isExam(place))
  .flatMap(({ texts, requests }) => requests.map((request) => lessonOf(request, texts)))
  .map((lesson) => ({ ...lesson, read: marksIn(lesson.request, lesson.texts) }))
const shareOf = (all: readonly boolean[]) => all.filter(Boolean).length / all.length

test('of requests that it hasn’t learned from the reader marks most words rightly, which tells when it has to be taught again', () => {
  const found = exam.flatMap(({ marks, read }) =>
    marks.map(({ mark, from, to }) => read.some((each) => each.mark === mark && each.from < to && from < each.to)),
  )
  expect(shareOf(found)).toBeGreaterThan(0.7)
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
