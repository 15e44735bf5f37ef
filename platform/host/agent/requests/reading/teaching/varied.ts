/*
 * Sorts the marked parts and the texts of many blocks into groups whose members can replace each
 * other, then draws from these groups to rewrite a request. Where a mark names something in the
 * design, the text there is replaced along with it, so that both still fit. The changed request is
 * written with its marks in brackets and parsed again by lessonOf, which finds their new places.
 * What comes out depends on the order in which random is called.
 */
import { itemAt } from 'basics/lists'
import { valuesIn } from '../../../../design/values/valuesIn'
import { type Block, type Lesson, lessonOf, partsOf } from './lessons'

/** Makes many requests of each marked one: about other texts, with other words in its marks, politer, in a hurry. */

type Part = ReturnType<typeof partsOf>[number]

/** What may stand in each other's place: values of the same kinds, else words that begin alike. */
function sortOf({ mark, text }: Part): string {
  const kinds = valuesIn(text).map(({ kind }) => kind)
  if (kinds.length > 0) return `${mark} ${kinds.join(' ')}`
  const [first = ''] = text.toLowerCase().split(' ')
  // These marks share their groups, as the key leaves the mark out: “the soup” gives “false the”
  // whether it is old or new. Four words or more make it “true …”.
  if (/^(?:old|gone|move|thing|new|add)$/.test(mark ?? ''))
    return `${text.split(' ').length > 3} ${/^(?:the|der|die|das|den|dem|our|my|unser\w*)$/.test(first) && first}`
  // “too small” as a look gives “look too”, “bigger” gives “look true” for its ending, and “blue”
  // gives “look false”.
  return `${mark} ${openings.test(first) ? first : /er[enms]?$/.test(first)}`
}
const openings =
  /^(?:too|so|in|more|less|as|a|an|on|at|to|under|before|after|above|below|next|for|zu|mehr|weniger|als|auf|im|am|an|unter|vor|nach|hinter|über|ganz|für|eine?n?)$/

/**
 * Marks whose words name what the design already has, unlike those that bring something new.
 */
const ofDesign = /^(?:old|gone|move|thing)$/

interface Material {
  /** Parts of a design's texts as people name them, with the whole text. */
  readonly named: ReadonlyMap<string, readonly (readonly [said: string, text: string])[]>
  readonly free: ReadonlyMap<string, readonly string[]>
  readonly texts: ReadonlyMap<string, readonly string[]>
}

/**
 * Duplicates stay in, so what is said more often is also drawn more often.
 */
const grouped = <Each>(all: readonly (readonly [string, Each])[]): ReadonlyMap<string, readonly Each[]> => {
  const found = new Map<string, Each[]>()
  for (const [key, each] of all) found.set(key, [...(found.get(key) ?? []), each])
  return found
}
const kindsIn = (text: string) =>
  valuesIn(text)
    .map(({ kind }) => kind)
    .join(' ')
const textWith = (texts: readonly string[], said: string) =>
  texts.find((text) => text.toLowerCase().includes(said.toLowerCase()))

export function materialOf(blocks: readonly Block[]): Material {
  const parts = blocks.flatMap(({ texts, requests }) =>
    requests.flatMap((request) => partsOf(request).flatMap((part) => (part.mark ? [{ ...part, texts }] : []))),
  )
  const texts = blocks.flatMap((block) => block.texts)
  return {
    named: grouped(
      parts.flatMap((part) => {
        const text = ofDesign.test(part.mark ?? '') && textWith(part.texts, part.text)
        // Sorted as “old” whatever the mark is, so that all four marks draw from one group even
        // when the key holds a value and thus the mark. The lookup in varied has to build its key
        // in the same way.
        return text ? [[sortOf({ ...part, mark: 'old' }), [part.text, text] as const] as const] : []
      }),
    ),
    free: grouped([
      ...parts.map((part) => [sortOf(part), part.text] as const),
      ...texts.map((text) => [sortOf({ mark: 'new', text }), text] as const),
    ]),
    texts: grouped(texts.map((text) => [kindsIn(text), text] as const)),
  }
}

const around = {
  en: {
    before: ['please ', 'Hi! ', 'ok ', 'hey, ', 'Thanks! ', 'Could you ', 'sorry, ', 'one more thing: ', 'and '],
    after: [' please', ' pls', ', thanks', '. Thank you!', '!!', ' 🙏', ' if possible', '?', ' lol'],
  },
  de: {
    before: ['bitte ', 'Hallo, ', 'ok ', 'Danke! ', 'ach ja, ', 'noch was: ', 'sorry, ', 'und ', 'Moin, '],
    after: [' bitte', ' danke', ', danke!', '. Vielen Dank!', '!!', ' 🙏', ' wenn es geht', '?', ' ;)'],
  },
}

/** Another request like this one. `random` gives numbers from 0 to 1. */
export function varied({ language, texts }: Block, request: string, material: Material, random: () => number): Lesson {
  // A random number of exactly 1 would point behind the end of the list.
  const anyOf = <Each>(all: readonly Each[]): Each => itemAt(all, Math.floor(random() * all.length))
  // A copy, because the block’s own texts serve its other requests too.
  const now = [...texts]
  const fixed = new Set<string>()
  const parts = partsOf(request).map((part) => {
    if (!part.mark) return part
    const text = ofDesign.test(part.mark) ? textWith(texts, part.text) : undefined
    if (text) {
      const others = material.named.get(sortOf({ ...part, mark: 'old' }))
      // A text that an earlier mark has dealt with isn’t replaced a second time. Otherwise the
      // words stay in 3 of 10 cases, or when no group fits.
      if (fixed.has(text) || !others || random() < 0.3) {
        fixed.add(text)
        return part
      }
      const [said, other] = anyOf(others)
      // Name and text change as a pair: if “the soup” becomes “the choir”, the text with the soup
      // gives way to the one in which the choir was named.
      now[texts.indexOf(text)] = other
      fixed.add(text)
      return { ...part, text: said }
    }
    const others = ofDesign.test(part.mark) ? undefined : material.free.get(sortOf(part))
    // With fewer than three in a group the draw would hardly bring anything else.
    return others && others.length > 2 && random() < 0.7 ? { ...part, text: anyOf(others) } : part
  })
  const said = request.toLowerCase()
  // Five letters are enough to match, so “Saturdays” in a text counts as said when the request has
  // “Saturday”.
  const isSaid = (text: string) =>
    (text.toLowerCase().match(/[\p{L}\d]{3,}/gu) ?? []).some((word) => said.includes(word.slice(0, 5)))
  // Texts that the request doesn’t touch are swapped for some with the same kinds of values. Plain
  // orders aren’t part of the material, so a group may be missing, and then the text stays.
  for (const [at, text] of texts.entries())
    if (!fixed.has(text) && now[at] === text && !isSaid(text) && random() < 0.7)
      now[at] = anyOf(material.texts.get(kindsIn(text)) ?? [text])
  let next = parts.map(({ mark, text }) => (mark ? `[${mark}: ${text}]` : text)).join('')
  // Of 100 requests about 15 get an ending, 20 lose their last punctuation, 5 end in a single
  // period and 60 stay as they were.
  const [before, after] = [random(), random()]
  if (before < 0.15) next = anyOf(around[language].before) + next
  if (after < 0.15) next = next.replace(/[.!?]+$/, '') + anyOf(around[language].after)
  else if (after < 0.35) next = next.replace(/[.!?]+$/, '')
  else if (after < 0.4) next = `${next.replace(/[.!?]+$/, '')}.`
  const lesson = lessonOf(next, now)
  const letters = random()
  // Only the request changes its letters; the text in each mark keeps them, and rolesIn goes by
  // the places alone.
  if (letters < 0.15) return { ...lesson, request: lower(lesson.request) }
  if (letters < 0.25) return { ...lesson, request: lesson.request.slice(0, 1).toUpperCase() + lesson.request.slice(1) }
  return lesson
}

/** Of the same length, so that the marks stay in their places. */
const lower = (text: string): string => text.replace(/\p{Lu}/gu, (letter) => letter.toLowerCase())

/** Two requests in one message. */
export function together(one: Lesson, other: Lesson, joint: string): Lesson {
  // Behind “Friday is off” (13 letters) and “. ” the second request starts at 15, so its mark from
  // 0 to 6 moves to 15 to 21. The texts are those of the first lesson, so the other has to be
  // about the same ones.
  const start = one.request.length + joint.length
  const moved = other.marks.map((mark) => ({ ...mark, from: mark.from + start, to: mark.to + start }))
  return { texts: one.texts, request: `${one.request}${joint}${other.request}`, marks: [...one.marks, ...moved] }
}
