import { anyOf } from './brief/briefText'
import { isSlipOf } from './isSlipOf'

/** What people type in a hurry, and what a page should say. */
const written: readonly (readonly [typed: RegExp, meant: string])[] = (
  [
    ['b-?day|bithday|brithday', 'birthday'],
    ['wensday|wendsday|wednsday', 'Wednesday'],
    ['clas', 'class'],
    ['postr', 'poster'],
    ["mother[’']?s day", 'Mother’s Day'],
    ["father[’']?s day", 'Father’s Day'],
    ["valentine[’']?s day", 'Valentine’s Day'],
  ] as const
).map(([typed, meant]) => [anyOf(typed, 'giu'), meant])

/** Long enough to be known under a slip of the fingers, and like no other word. */
const known =
  'birthday tuesday thursday saturday february restaurant community business christmas tomorrow exhibition certificate invitation presentation einladung geburtstag donnerstag samstag mittwoch weihnachten ausstellung'.split(
    ' ',
  )

/** Quotations, and names on the net. */
const asTyped = /([“"„«][^”"“»]{0,300}[”"“»]|[^\s“"„«]{0,60}[@/.][^\s“"„«]{1,60})/u

/** A brief without its slips, since what it says gets printed. */
export const carefullyWritten = (brief: string): string =>
  brief
    .split(asTyped)
    .map((part, index) => (index % 2 === 1 ? part : mended(part)))
    .join('')

function mended(part: string): string {
  const phrases = written.reduce((text, [typed, meant]) => text.replace(typed, meant), part)
  return phrases.replace(/\p{L}{6,}/gu, (typed) => {
    const word = typed.toLowerCase()
    const isRight = known.some((each) => word.startsWith(each))
    const meant = isRight ? undefined : known.find((each) => isSlipOf(each, word))
    return meant ? (word === typed ? meant : meant.charAt(0).toUpperCase() + meant.slice(1)) : typed
  })
}
