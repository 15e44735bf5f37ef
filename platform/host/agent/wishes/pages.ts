/*
 * Reads wishes about the number of pages, speaker notes, and the length and sound of films. Pages
 * are added, and notes, sounds and length set, by functions from plan to plan, which hand the plan
 * back unchanged where the design doesn't allow it; pages are removed by an edit that destroys
 * blocks in the open scene. Additions come from two readers, one for counts and subjects and one
 * for titles spelled out, and both end in addedPages. A word of removal before the match turns
 * additions down and, for notes, reverses the wish.
 */
import { setupFacts } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { withLength } from '../../design/film/cut'
import { anyOf } from '../../design/plan/brief/briefText'
import { countOf, numberFrom } from '../../design/plan/brief/numbersIn'
import { capitalised } from '../../design/plan/brief/phrases'
import type { DesignPlan, Sound } from '../../design/plan/DesignPlan'
import { fixedPages, mostPages, pageName } from '../../design/plan/format/planPages'
import { secondsIn, soundsIn } from '../../design/plan/planFromMessage'
import { notesWords } from '../../design/plan/texts/speakerNotes'
import { pagesIn } from '../../design/scene/OpenScene'
import { clauseAround, placeNamed, type Reader, type Wish } from './Wish'
import { removing } from './words'

/** Wishes about pages, and about what is heard in a film. */

const things = 'pages?|slides?|cards?|screens?|screenshots?|scenes?|seiten?|folien?|karten?'
/**
 * The verb is optional, so this also fits a bare “a page”, which newPages has to sort out.
 */
const more = new RegExp(
  `(?<!\\p{L})(?:(?:add|need|want|make|create|insert|give me|füge?|ergänze?|brauche)(?: \\p{L}{1,10})? )?(?:an?other|one more|an? (?:further|extra|additional|new|last|final|closing)|an?|eine|\\d{1,2} more|(?:two|three|four|five) more|(?:\\d{1,2}|two|three|four|five) (?:new|extra|further)|(?:eine |noch eine |zwei |drei )?(?:weitere|neue|letzte)|noch eine) (?:${things})(?!\\p{L})`,
  'iu',
)

/** "Thank you slide at the end please" */
const titledPage = new RegExp(
  `(?<!\\p{L})(?:(?:and|also|with|an?|add|und|noch|eine?|mit) ){0,3}(thank[ -]?you|thanks|closing|agenda|summary|contact|team|pricing|price|faq|danke) (?:${things})(?!\\p{L})`,
  'iu',
)

const newPages: Reader = ({ asked, plan }) => {
  const titled = titledPage.exec(asked)
  // A titled page such as “thank you slide” is tried first, as it already brings its own title.
  const match = titled ?? more.exec(asked)
  // A bare “a slide” merely mentions one and adds nothing, whereas “add a slide” passes because
  // the verb is part of the match.
  if (!match || /^(?:an?|eine) \p{L}+$/iu.test(match[0]) || removing.test(asked.slice(0, match.index))) return []
  // The word between number and noun is taken out so that the two stand side by side: “two more
  // pages” becomes “two pages” and gives 2. “Another page” holds no number and gives 1.
  const [, said] = countOf(things).exec(match[0].replace(/ (?:more|new|extra|further)/i, '')) ?? []
  const count = said ? numberFrom(said) : 1
  const clause = clauseAround(asked, match.index).text
  // A subject is looked for only when one page is added, since a single title would not do for
  // several.
  const subject =
    titled?.[1] ??
    (count === 1
      ? /(?<!\p{L})(?:about|with|on|for|über|mit|zu) (?:the |our |a |den |die |das |unsere[nrms]? )?([^.,;!?\n█]{3,50}?)(?: hinzu| dazu| ein)?$/iu.exec(
          clause,
        )?.[1]
      : undefined)
  const title = subject && subject.charAt(0).toUpperCase() + subject.slice(1)
  // A subject found after the match widens the range up to its end, so that no other reader takes
  // those words for a wish of their own.
  const to = subject && !titled ? asked.indexOf(subject, match.index) + subject.length : match.index + match[0].length
  return [addedPages(plan, { from: match.index, to }, { count, title })]
}

const titleSaid =
  /^,? (?:with (?:the |a )?(?:title|headline|heading)|titled|called|named|headed|mit (?:dem |der |einem |einer )?(?:titel|überschrift)|namens):? (█+|[^.,;!?\n█]{2,50}?(?= at the end| hinzu| dazu| ein$|[.,;!?\n]|$))/iu

/** "… about prices: a pot €6, a cup €3" */
const toldSaid =
  /^ (?:about|on|with|über|zu|mit) (?:the |our |den |die |das )?([^.,:;!?\n█]{3,40}): ((?:[^.!?\n█]|(?<=\d)\.(?=\d)){3,160})/iu

/** "Add a page titled “Sources”" says nothing about the title that the design has. */
export const headedPage: Reader = ({ asked, text, plan }) => {
  const match = more.exec(asked)
  // Plurals end in “s” or “en” and are turned away, because one title belongs to one page.
  if (!match || /(?:s|en)$/i.test(match[0]) || removing.test(asked.slice(0, match.index))) return []
  const end = match.index + match[0].length
  // Tried before the plain title because it also yields the detail: “about prices: a pot €6” gives
  // the title from “prices” and the detail from what follows the colon. A point between digits
  // doesn't end the detail, so “€2.50” stays whole.
  const told = toldSaid.exec(asked.slice(end))
  if (told) {
    const to = end + told[0].length
    const [title, detail] = told.slice(1).map((part) => capitalised(part.trim()))
    return [addedPages(plan, { from: match.index, to }, { count: 1, title, detail })]
  }
  const said = titleSaid.exec(asked.slice(end))
  if (!said?.[1]) return []
  const to = end + said[0].length
  // Cut from text because the title may stand in asked as a mere run of █. Quotation marks around
  // it are removed.
  const title = text.slice(to - said[1].length, to).replace(/^[“"„«]|[”"“»]$/g, '')
  return [addedPages(plan, { from: match.index, to }, { count: 1, title })]
}

interface NewPages {
  readonly count: number
  readonly title?: string
  readonly detail?: string
}

/**
 * The setup comes from the plan at reading time and decides about redrawing, while the pages are
 * added to the plan that is handed in when the wish is carried out.
 */
function addedPages({ setup }: DesignPlan, place: Pick<Wish, 'from' | 'to'>, wanted: NewPages): Wish {
  const { count, title } = wanted
  const pages = count === 1 ? 'a page' : `${count} pages`
  const seiten = count === 1 ? 'eine Seite' : `${count} Seiten`
  return {
    ...place,
    plan: (plan) => withPages(plan, wanted),
    // Each screenshot shows another screen.
    ...(setup === 'store-listing' && { redraws: picturesMissing }),
    done: {
      en: `I added ${pages} at the end${title ? `, headed “${title}”` : ''}.`,
      de: `Am Ende steht jetzt ${seiten} mehr${title ? `, mit der Überschrift „${title}“` : ''}.`,
    },
    failed: { en: 'This kind of design can’t have more pages.', de: 'Mehr Seiten kann dieses Design nicht haben.' },
  }
}

/**
 * Lists the pictures that the highest slot calls for and that aren't there yet. Five pages without
 * slots of their own need pictures 0 to 4; with three at hand the result is 3 and 4.
 */
const picturesMissing = ({ pages, pictures }: DesignPlan): readonly number[] => {
  const last = Math.max(...pages.map(({ slot }, index) => slot ?? index))
  return Array.from({ length: Math.max(0, last + 1 - pictures.length) }, (_, index) => pictures.length + index)
}

function withPages(plan: DesignPlan, { count, title, detail = '' }: NewPages): DesignPlan {
  const { setup, pages } = plan
  const last = pages.at(-1)
  // All or nothing: if the wanted number would exceed the limit, no page is added at all.
  if (!last || fixedPages.includes(setup) || setup === 'multi-resolution' || pages.length + count > mostPages)
    return plan
  // A page without a slot uses its index. The new slot follows the highest in use, not the number
  // of pages, so it can't collide with a slot that is taken.
  const slot = Math.max(...pages.map((page, index) => page.slot ?? index)) + 1
  const added = Array.from({ length: count }, (_, index) => {
    // New pages are copies of the last one, but without its slot, which would otherwise be shared.
    const { slot: _last, ...page } = last
    const place = pages.length + index
    // The slot is written only where it differs from the page's place. With three plain pages the
    // next slot is 3 at place 3, so it is left out; if the highest slot is 4, the new page carries
    // 5.
    return { ...page, name: pageName(setup, place), ...(slot + index !== place && { slot: slot + index }) }
  })
  const points = [...plan.texts.points]
  // Points sit one below their slot: the page in slot 3 gets the point at index 2. If there are
  // fewer points, splice appends. The list was copied before, so the given plan keeps its own.
  if (title) points.splice(slot - 1, 0, { title, text: detail })
  return { ...plan, pages: [...pages, ...added], texts: { ...plan.texts, points } }
}

const pageGone: Reader = ({ asked }) =>
  [...asked.matchAll(new RegExp(`(?<!\\p{L})(?:${things})(?!\\p{L})`, 'giu'))].slice(0, 1).flatMap((match): Wish[] => {
    const clause = clauseAround(asked, match.index)
    const place = placeNamed(clause.text)
    const isBefore = new RegExp(
      `^.{0,40}(?:remove|delete|drop|cut|lösch\\w*|entfern\\w*)[^.]{0,30}(?:${things})|(?:${things})(?: \\d+)? (?:bitte )?(?:löschen|entfernen|weg|raus)`,
      'iu',
    )
    // “Remove the logo from the second page” names a page only as the place of something else. The
    // last condition turns such clauses away, or the whole page would go.
    if (
      place === undefined ||
      !isBefore.test(clause.text) ||
      /(?:on|from|of|auf|von) (?:the |der )?\p{L}* ?(?:page|slide|card|seite|folie)/iu.test(clause.text)
    )
      return []
    return [
      {
        from: clause.from,
        to: clause.from + clause.text.length,
        edit: (open) => {
          const pages = pagesIn(open)
          const page = pages.at(place)
          // The last remaining page is not destroyed, and a place that doesn't exist ends here
          // too. Negative places count from the end, as at does.
          if (!page || pages.length < 2) return false
          destroy(open.blocks, page)
          return true
        },
        done: { en: 'That page is gone.', de: 'Diese Seite ist weg.' },
        failed: {
          en: 'There is no such page, or it is the only one.',
          de: 'Diese Seite gibt es nicht, oder es ist die einzige.',
        },
      },
    ]
  })

const frontAlone = anyOf(
  '(?:only|just) (?:the |a )?front(?: (?:side|page))?|(?:no|without (?:the |a )?) ?(?:back|reverse)(?: (?:side|page))?|nur (?:die )?vorderseite|(?:keine|ohne) rückseite',
)

/** "Only the front please" */
const noReverse: Reader = ({ asked }) => {
  const match = frontAlone.exec(asked)
  if (!match) return []
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      edit: (open) => {
        // The first page is left out, all others go. With nothing to destroy the edit returns
        // false.
        const [, ...others] = pagesIn(open)
        for (const page of others) destroy(open.blocks, page)
        return others.length > 0
      },
      done: { en: 'Only the front is left.', de: 'Nur die Vorderseite ist noch da.' },
      failed: { en: 'It has only one page already.', de: 'Es hat schon nur eine Seite.' },
    },
  ]
}

const soundSaid: Readonly<Record<Sound, readonly [en: string, de: string]>> = {
  music: ['The film has music now.', 'Der Film hat jetzt Musik.'],
  speech: ['A voice reads the film’s words now.', 'Eine Stimme liest jetzt die Worte des Films.'],
  sound: ['The film has a sound now.', 'Der Film hat jetzt ein Geräusch.'],
}

const sounds: Reader = ({ asked, plan }) =>
  soundsIn(asked).flatMap((sound): Wish[] => {
    // The pattern doesn't depend on the sound, so several sounds in one message share the range of
    // the first word that matches.
    const match = anyOf(
      'voice(?:-?overs?)?|spoken|narrat\\w+|stimme|music|soundtrack|song|musik|melodie|sounds?|geräusche?|töne',
    ).exec(asked)
    if (!match || removing.test(asked.slice(0, match.index))) return []
    const [en, de] = soundSaid[sound]
    return [
      {
        from: match.index,
        to: match.index + match[0].length,
        // The Set keeps a sound that the film already has from being listed twice. Designs other
        // than films come back unchanged.
        plan: (before) =>
          setupFacts[before.setup].kind === 'film'
            ? { ...before, sounds: [...new Set([...(before.sounds ?? []), sound])] }
            : before,
        done: { en, de },
        failed:
          setupFacts[plan.setup].kind === 'film'
            ? { en: 'The film has that already.', de: 'Das hat der Film schon.' }
            : { en: 'Only films can be heard.', de: 'Zu hören gibt es nur in Filmen etwas.' },
      },
    ]
  })

/** "Add speaker notes", "remove the notes" */
const speakerNotes: Reader = ({ asked, plan }) => {
  const match = notesWords.exec(asked) ?? anyOf('notes|notizen').exec(asked)
  // A bare “notes” can mean much else, so it counts in slide decks only. The clearer words are
  // taken up for other designs too, which then get the answer that only slides have notes.
  if (!match || (plan.setup !== 'slide-deck' && !notesWords.test(asked))) return []
  // The same reader serves both directions: a word of removal before the match switches the notes
  // off.
  const isGone = removing.test(asked.slice(0, match.index))
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      plan: (before) => (before.setup === 'slide-deck' ? { ...before, hasNotes: !isGone } : before),
      done: isGone
        ? { en: 'The speaker notes are gone, but for your own.', de: 'Die Notizen sind weg, bis auf deine eigenen.' }
        : { en: 'Each slide has notes for the speaker now.', de: 'Zu jeder Folie gibt es jetzt Notizen.' },
      failed:
        plan.setup === 'slide-deck'
          ? { en: 'There was nothing to change about the notes.', de: 'An den Notizen gab es nichts zu ändern.' }
          : { en: 'Only slides have speaker notes.', de: 'Notizen gibt es nur zu Folien.' },
    },
  ]
}

const length = countOf('seconds?|secs?|sekunden?')

/** A film gets longer or shorter with all that happens in it. */
const filmLength: Reader = ({ asked }) => {
  const match = length.exec(asked)
  // "Another second picture"
  if (!match || /^(?:an?|another|eine?) second$/i.test(match[0])) return []
  const seconds = secondsIn(match[0])
  return [
    {
      from: match.index,
      to: match.index + match[0].length,
      // The kind is checked on the plan being changed, so anything but a film passes through as it
      // is.
      plan: (before) => (setupFacts[before.setup].kind === 'film' ? withLength(before, seconds) : before),
      done: { en: `The film takes ${seconds} seconds now.`, de: `Der Film dauert jetzt ${seconds} Sekunden.` },
      failed: {
        en: 'Only a film has a length, and this one may have it already.',
        de: 'Nur Filme haben eine Länge, und dieser vielleicht schon diese.',
      },
    },
  ]
}

export const pageReaders: readonly Reader[] = [noReverse, pageGone, newPages, speakerNotes, filmLength, sounds]
