/*
 * Turns words that someone asked for into wishes. A wish carries the stretch of the message it
 * came from (`from`, `to`), sentences for success and failure, and a way to carry it out: `plan`
 * returns a changed copy of the design plan, `edit` and `otherwise` write to the open scene. Scene
 * edits find their texts through `textsSaying` or by largest font size, and report false when
 * there was nothing to change. After words are put into a text block, `fitAgain` runs on it with
 * its page, which is why the helpers hand around pairs of page and text.
 */
import { contentOf, destroy, replaceStretch, writeContent } from 'platform/engine-module/scene-form'
import type { DesignPlan, PlanTexts } from '../../design/plan/DesignPlan'
import { copy } from '../../design/plan/texts/copy'
import { fitAgain } from '../../design/scene/fitAgain'
import { captionIn, shownLanguage, writeCaption } from '../../design/scene/listingTexts'
import { contentsOf, type OpenScene, pagesIn } from '../../design/scene/OpenScene'
import type { Wish } from './Wish'

/** Wishes for certain words in certain places, however they were asked for. */

type Point = PlanTexts['points'][number]

export const saying = (field: 'detail' | 'kicker', said: string, from: number, to: number): Wish => ({
  from,
  to,
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, [field]: said } }),
  done: { en: `It says “${said}” now.`, de: `Jetzt steht dort „${said}“.` },
  failed: { en: `There is no place for “${said}”.`, de: `Für „${said}“ ist kein Platz.` },
})

export const headline = (said: string, from: number, to: number): Wish => ({
  from,
  to,
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, headline: said } }),
  // The largest text is overwritten only if no text on any page holds the words yet, so a headline
  // that already stands there is not written a second time over another text.
  edit: (open) => !says(open, said) && writeLargest(open, said),
  done: { en: `The headline now reads “${said}”.`, de: `Die Überschrift lautet jetzt „${said}“.` },
  failed: {
    en: `The headline reads “${said}” already, or there is none.`,
    de: `Die Überschrift lautet schon „${said}“, oder es gibt keine.`,
  },
})

/** -1 is the last page. */
export const onPage = (place: number, said: Partial<Point>, from: number, to: number): Wish => {
  // The words for the replies: the title if there is one, else the text with its bullets turned
  // into commas. “• Tea\n• Cake” first becomes “• Tea, Cake”, then “Tea, Cake”.
  const words = said.title ?? said.text?.replaceAll('\n• ', ', ').replace('• ', '') ?? ''
  return {
    from,
    to,
    plan: (plan) => withPoint(plan, place, said),
    // Pages that were not laid out as points.
    otherwise: (open) => {
      // `at` counts negative places from the end, just as `withPoint` does, so -1 means the last
      // page here too. A place beyond the pages gives undefined, and the edit reports false.
      const page = pagesIn(open).at(place)
      return !!page && writeLargest(open, words, [page])
    },
    done: { en: `The page says “${words}” now.`, de: `Auf der Seite steht jetzt „${words}“.` },
    failed: {
      en: `That page says “${words}” already, or there is none.`,
      de: `Auf der Seite steht schon „${words}“, oder es gibt sie nicht.`,
    },
  }
}

function withPoint(plan: DesignPlan, place: number, said: Partial<Point>): DesignPlan {
  const { pages, texts } = plan
  // With four pages, place -1 becomes index 3. A place too far below zero stays negative and finds
  // no page.
  const index = place < 0 ? pages.length + place : place
  const slot = pages[index]?.slot ?? index
  // The very same plan comes back when there is no such page, when its slot is 0, which holds no
  // point, or when there are no points to fill up from. The last check also keeps the modulo below
  // from dividing by zero.
  if (!pages[index] || slot === 0 || texts.points.length === 0) return plan
  // Slots count from 1 and may lie beyond the points, so the list is filled up by starting over:
  // with two points and slot 3 it gets three entries, the third a repeat of the first. Without
  // this, `points[slot - 1]` could be undefined.
  const points = Array.from(
    { length: Math.max(slot, texts.points.length) },
    (_, at) => texts.points[at % texts.points.length],
  )
  const { title, text } = points[slot - 1]
  // What the agent wrote below the old title has nothing to do with the new one.
  const below = said.title !== undefined && isAgents(text) ? '' : text
  // `said` is spread last, so a text given along with the title wins over `below`. `with` copies
  // the array, which leaves the old plan untouched.
  return { ...plan, texts: { ...texts, points: points.with(slot - 1, { title, text: below, ...said }) } }
}

/**
 * A text counts as the agent's only if it equals, character for character, a point's text in some
 * language and occasion of `copy`. Once a person has changed it, it is theirs and survives a new
 * title.
 */
const isAgents = (text: string): boolean =>
  Object.values(copy).some(({ occasions }) =>
    Object.values(occasions).some(({ points }) => points.some((point) => point.text === text)),
  )

export const addingFact = (said: string, from: number, to: number): Wish => ({
  from,
  to,
  plan: (plan) => ({ ...plan, texts: { ...plan.texts, facts: [...plan.texts.facts, said] } }),
  done: { en: `I added “${said}”.`, de: `„${said}“ steht jetzt mit darauf.` },
  failed: { en: `This design has no place for “${said}”.`, de: `Für „${said}“ hat dieses Design keinen Platz.` },
})

const textsIn = (open: OpenScene, pages = pagesIn(open)) =>
  pages.flatMap((page) =>
    contentsOf(open, page)
      .filter(({ type }) => type.name === 'text')
      .map((text) => ({ page, text })),
  )

/** The words with any breaks between them. */
export const wordsPattern = (words: string, isWhole = false) => {
  // Characters with a meaning in patterns are escaped, and each gap matches any run of whitespace:
  // “only $129” also finds “only” and “$129” on two lines.
  const said = words
    .trim()
    .split(/\s+/)
    .map((word) => word.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'))
    .join('\\s+')
  // As whole words, “art” is not found in “party”, nor “10” in “2.10”. A full stop is allowed
  // after the words but not before them, so the end of a sentence still matches. There is no `g`
  // flag on purpose: with it, `test` would remember its position between texts and skip matches.
  return new RegExp(isWhole ? `(?<![\\p{L}\\d.@-])${said}(?![\\p{L}\\d@-])` : said, 'iu')
}

/** The texts that say something, with where they do: as words of their own, else within others. */
export function textsSaying(open: OpenScene, said: string) {
  // Both searches run over all pages, whole words first. Matches inside longer words count only if
  // no text has them as words of their own. Each hit carries the pattern that found it, so callers
  // must use that one and not build another.
  const found = [true, false].map((isWhole) => {
    const pattern = wordsPattern(said, isWhole)
    return textsIn(open).flatMap((each) => (pattern.test(each.text.values['text/text']) ? [{ ...each, pattern }] : []))
  })
  return found.find(({ length }) => length > 0) ?? []
}

const says = (open: OpenScene, said: string) =>
  textsIn(open).some(({ text }) => wordsPattern(said).test(text.values['text/text']))

/** Where nothing goes by the name of a headline, the largest words are it. */
function writeLargest(open: OpenScene, said: string, pages = pagesIn(open).slice(0, 1)): boolean {
  const texts = textsIn(open, pages)
  // `textsIn` returns a fresh array, so sorting it in place leaves the scene's order alone. Of
  // equally large texts the first one wins, as the sort is stable.
  const [largest] = texts.sort((a, b) => b.text.values['text/fontSize'] - a.text.values['text/fontSize'])
  if (!largest) return false
  fitAgain(open, largest.page, largest.text, { said })
  // A listing says it in the language that is seen.
  const language = shownLanguage(open.scene, 'en')
  // Only a text that already has a caption in the shown language gets a new one. The words are
  // read back from the block, so this has to come after `fitAgain` has put them there.
  if (captionIn(open.scene, largest.text, language) !== undefined)
    writeCaption(open.blocks, open.scene, largest.text, { [language]: largest.text.values['text/text'] }, language)
  return true
}

export function replacing(old: string, wanted: string, from: number, to: number): Wish {
  return {
    from,
    to,
    edit: (open) => {
      const found = textsSaying(open, old)
      // Each hit is a different text block, so rewriting one doesn't shift the positions in the
      // next.
      for (const { page, text, pattern } of found) {
        const content = contentOf(text)
        // The `!` relies on the content's text being the one that `textsSaying` tested with this
        // same pattern. Writing to the block before this line would break that.
        const [match] = pattern.exec(content.text)!
        const at = content.text.search(pattern)
        // Capitals are kept: “SALE” replaced by “Winter” gives “WINTER”. The second comparison
        // rules out matches without letters, such as “129”, and the length rules out short ones
        // such as “UK”, which are capitals anyway.
        const isLoud = match === match.toUpperCase() && match !== match.toLowerCase() && match.length > 2
        // A fact is one thing, wherever its line ends.
        const whole = text.values.name === 'Facts' ? wanted.replaceAll(' ', '\u00a0') : wanted
        const changed = replaceStretch(content, at, at + match.length, isLoud ? whole.toUpperCase() : whole)
        writeContent(open.blocks, text, changed)
        // The new words may be longer or shorter than the old, so the text is fitted after it is
        // written.
        fitAgain(open, page, text)
      }
      return found.length > 0
    },
    done: { en: `“${old}” is “${wanted}” now.`, de: `Aus „${old}“ ist „${wanted}“ geworden.` },
    failed: { en: `I found “${old}” nowhere in the design.`, de: `„${old}“ steht nirgends im Design.` },
  }
}

export const removingText = (said: string, from: number, to: number): Wish => ({
  from,
  to,
  edit: (open) => {
    const found = textsSaying(open, said)
    for (const { text, pattern } of found) {
      // Separators left at either end go along with the words: “10:00 · Sat” without “10:00” is “
      // · Sat”, and then “Sat”.
      const rest = text.values['text/text']
        .replace(pattern, '')
        .replace(/^[\s·,]+|[\s·,]+$/g, '')
        .replace(/ ?· ?· ?/g, ' · ')
      // What is left replaces the whole text, from 0 to its old length. If only separators and
      // spaces were left, the block itself goes, so that no empty text stays on the page.
      if (rest)
        writeContent(open.blocks, text, replaceStretch(contentOf(text), 0, text.values['text/text'].length, rest))
      else destroy(open.blocks, text)
    }
    return found.length > 0
  },
  done: { en: `“${said}” is gone.`, de: `„${said}“ ist weg.` },
  failed: { en: `I found “${said}” nowhere in the design.`, de: `„${said}“ steht nirgends im Design.` },
})
