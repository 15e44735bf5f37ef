import { expect, test } from 'vitest'
import { marksIn } from '../marks'
import { blocksIn, isExam, lessonOf, packedExamples } from './lessons'

test('of requests that it hasn’t learned from the reader marks most words rightly, which tells when it has to be taught again', () => {
  const exam = blocksIn(packedExamples()).filter((_, place) => isExam(place))
  const found = exam.flatMap(({ texts, requests }) =>
    requests.flatMap((request) => {
      const lesson = lessonOf(request, texts)
      const read = marksIn(lesson.request, texts)
      return lesson.marks.map(({ mark, from, to }) =>
        read.some((each) => each.mark === mark && each.from < to && from < each.to),
      )
    }),
  )
  expect(found.filter(Boolean).length / found.length).toBeGreaterThan(0.7)
})

test('a marked request tells what each of its words is there for', () => {
  const { request, marks } = lessonOf('[old: Friday] is off, say [new: Saturday 7 March]', [])
  expect(request).toBe('Friday is off, say Saturday 7 March')
  expect(marks).toEqual([
    { mark: 'old', text: 'Friday', from: 0, to: 6 },
    { mark: 'new', text: 'Saturday 7 March', from: 19, to: 35 },
  ])
})
