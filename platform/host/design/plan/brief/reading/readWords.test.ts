/*
 * Teaches a reader five sixths of the example lessons, has it read the others, and expects it to
 * tell page words from the rest in over nine of ten cases. A second test pins down how marks
 * become roles.
 */
import { expect, test } from 'vitest'
import { examples } from './examples'
import { type Role, RoleReader } from './RoleReader'
import { atOnce, lessonOf, lessonsIn } from './readWords'

/**
 * Undefined counts as on the page, too.
 */
const isOnPage = (role: Role | undefined) => role !== 'told' && role !== 'leftOut'

test('what was learned holds for briefs that were no part of it', () => {
  const lessons = lessonsIn(examples)
  const [unknown, known] = [true, false].map((is) => lessons.filter((_, place) => (place % 6 === 0) === is))
  const reader = atOnce(RoleReader.taught(known!))
  // A headline taken for a phrase is still right here.
  const right = unknown!.flatMap((lesson) => {
    const read = reader.read(lesson)
    return lesson.roles.map((role, place) => isOnPage(role) === isOnPage(read[place]))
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
    ...Array(3).fill('leftOut'),
    'begins',
    'goesOn',
  ])
})
