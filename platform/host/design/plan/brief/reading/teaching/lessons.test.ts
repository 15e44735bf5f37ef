import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { learned } from '../readWords'
import { rolesOf } from '../rolesOf'
import { examplesIn, lessonOf } from './lessons'

test('the reader knows what it was taught, which tells when it has to be taught again', () => {
  const examples = readFileSync(new URL('examples.txt', import.meta.url), 'utf8')
  const right = examplesIn(examples).flatMap((example) => {
    const lesson = lessonOf(example)
    const read = rolesOf(lesson, learned())
    return lesson.roles.map((role, place) => role === read[place])
  })
  expect(right.filter(Boolean).length / right.length).toBeGreaterThan(0.97)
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
    ...Array(3).fill('leftOut'),
    'begins',
    'goesOn',
  ])
})
