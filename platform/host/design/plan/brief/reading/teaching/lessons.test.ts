/*
 * Reads an eighth of the briefs whose section says 0 times, which teach.ts thus turns into no
 * lessons, and measures how often the reader agrees with their marks on what is for the page.
 */
import { itemAt } from 'basics/lists'
import { expect, test } from 'vitest'
import { readBrief } from '../readBrief'
import { isOnPage } from '../rolesOf'
import { lessonOf, packedExamples, sectionsOf } from './lessons'

test('of briefs that it hasn’t learned from the reader knows what most words are for, which tells when it has to be taught again', () => {
  const exam = sectionsOf(packedExamples()).flatMap(({ times, examples }) => (times === 0 ? examples : []))
  const right = exam
    .filter((_, place) => place % 8 === 0)
    .flatMap((example) => {
      const { text, roles } = lessonOf(example)
      // Roles are matched by place, so both sides have to cut the text into the same words.
      return readBrief(text).words.map(({ role }, place) => isOnPage(role) === isOnPage(itemAt(roles, place)))
    })
  expect(right.filter(Boolean).length / right.length).toBeGreaterThan(0.94)
})

test('an example tells what each of its words is for', () => {
  // “Free” begins anew, as its bracket is another mark than the one before.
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
