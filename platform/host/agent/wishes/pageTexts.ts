/*
 * Puts titles and bullet points on single pages. The readers search in asked but cut the words to
 * be shown out of text at the same offsets, so the two have to match in length, character for
 * character. Places count from zero, the cover being 0.
 */
import { countedWords } from '../../design/plan/brief/countedPoints'
import { addingFact, onPage } from './saying'
import { clauseAround, clausesOf, pageWords, placeNamed, type Reader, type Wish } from './Wish'

/** Wishes about what single pages say. */

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

/** "Make the second slide about prices", "the third one should be about naps" */
const plainPage: Reader = ({ text, asked }) => {
  const match = new RegExp(
    `(?<!\\p{L})(?:(?:the|on|make|let|mach\\p{L}*|die|auf) [^.,;!?]{0,30}?)?${pageWords}[^.,;!?]{0,14}? (?:be |is |should be |should |soll )?(?:about|say|tell|over|über|zu|um) ([^.,;!?\\n█]{3,60})`,
    'iu',
  ).exec(asked)
  const place = match ? placeNamed(match[0]) : undefined
  if (!match || place === undefined) return []
  const to = match.index + match[0].length
  const said = text.slice(to - match[1].length, to).replace(/ (?:gehen|sein|handeln)$/, '')
  return [onPage(place, { title: capitalised(said) }, match.index, to)]
}

/** "First tip: cut the stems" */
const countedPage: Reader = ({ text, asked }) =>
  clausesOf(asked).flatMap(({ from, text: clause }): Wish[] => {
    const place = placeNamed(clause, countedWords)
    const [, said] = /(?::| is| ist| lautet| heißt) ?([^:█]{3,90})$/iu.exec(clause) ?? []
    if (place === undefined || !said) return []
    const to = from + clause.length
    const words = text.slice(to - said.length, to)
    // The cover comes before the first of them.
    return [onPage(place < 0 ? place : place + 1, { title: capitalised(words) }, from, to)]
  })

/** "1. Too often 2. Too cold": what the pages after the cover say, one after the other. */
const numberedPages: Reader = ({ text, asked, plan }) => {
  const items = [
    ...asked.matchAll(
      /(?<![\p{L}\d])(\d{1,2})[.)] ?(\p{L}[^\n█]{2,90}?)(?=[,;.]? ?\d{1,2}[.)] ?\p{L}|[,;.]?\n|[.;]?$)/gu,
    ),
  ]
  // Numbers have to run 1, 2, 3 without a gap, so that stray figures are not taken for a list of
  // pages.
  const isSeries = items.length > 1 && items.every(([, number], index) => Number(number) === index + 1)
  if (!isSeries || plan.pages.length < 3) return []
  return items.map(({ 0: whole, 1: number, 2: said, index }) => {
    const to = index + whole.length
    return onPage(Number(number), { title: capitalised(text.slice(to - said.length, to)) }, index, to)
  })
}

/** "Put something on the back: 404" */
const toldPage: Reader = ({ text, asked }) => {
  const match =
    /(?<!\p{L})(?:put|write|print|add|schreib\p{L}*|setz\p{L}*|druck\p{L}*) [^.:;!?\n]{0,60}: ?([^.!?\n█]{2,90})/iu.exec(
      asked,
    )
  // Looks for the place before the colon only, so a page mentioned in the words to be written
  // doesn't redirect them.
  const place = match && placeNamed(match[0].slice(0, -match[1].length))
  if (!match || !place) return []
  const to = match.index + match[0].length
  return [onPage(place, { title: capitalised(text.slice(to - match[1].length, to)) }, match.index, to)]
}

const listed =
  /(?<!\p{L})(?:(?:add|put|write|with|insert|füge|schreibe?|setze) )?(?:\p{L}+ ){0,3}?(?:bullet ?points?|bullets|list|stichpunkte|aufzählung|liste)[^:.!?\n█]{0,40}: ?([^.!?\n█]{3,300})/iu
const onSomePage = new RegExp(
  ` (?:on|to|onto|auf|zu) (?:the |die |der )?(?:\\p{L}+ )?${pageWords}(?: \\d{1,2})?$`,
  'iu',
)

/** "Bullet points on slide 4: 8 hours, dark room, no phone" */
const bulletPoints: Reader = ({ text, asked, plan }) => {
  const match = listed.exec(asked)
  if (!match) return []
  const [whole, list] = match
  const to = match.index + whole.length
  // A trailing “on slide 4” is cut off first, or it would end up in the last bullet. “8 hours,
  // dark room and no phone” becomes three items.
  const items = text
    .slice(to - list.length, to)
    .replace(onSomePage, '')
    .split(/, (?:and |und )?| (?:and|und) /i)
    .map((item) => `• ${capitalised(item.trim())}`)
  // The place is sought in the match, then in the clause around it, and falls back to -1.
  const place = placeNamed(whole) ?? placeNamed(clauseAround(asked, match.index).text) ?? -1
  // With a single page the items become one fact: “• 8 hours, Dark room, No phone”. The first
  // bullet stays because no blank stands before it.
  return plan.pages.length > 1
    ? [onPage(place, { text: items.join('\n') }, match.index, to)]
    : [addingFact(items.join(' ').replaceAll(' •', ','), match.index, to)]
}

export const pageTextReaders: readonly Reader[] = [numberedPages, bulletPoints, countedPage, toldPage, plainPage]
