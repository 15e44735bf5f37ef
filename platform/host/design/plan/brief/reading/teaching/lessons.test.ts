import { expect, test } from 'vitest'
import { readBrief } from '../readBrief'
import { lessonOf, packedExamples, sectionsOf } from './lessons'

test('the reader knows what it was taught, which tells when it has to be taught again', () => {
  const right = sectionsOf(packedExamples())
    .flatMap(({ examples }) => examples.filter((_, place) => place % 2000 === 0))
    .flatMap((example) => {
      const { text, words, roles } = lessonOf(example)
      const read = readBrief(text).words
      return words.map((_, place) => roles[place] === read[place]?.role)
    })
  expect(right.filter(Boolean).length / right.length).toBeGreaterThan(0.9)
})

test('an example tells what each of its words is for', () => {
  expect(lessonOf('A poster for the {swim club} on [Friday, 7 pm], ‹with a map›\n| [Free entry]').roles).toEqual([
    ...Array(4).fill('told'),
    'headline',
    'headline',
    'told',
    'begins',
    'goesOn',
    'goesOn',
    ...Array(3).fill('wished'),
    'begins',
    'goesOn',
  ])
})
