import { capitalized } from 'basics/words'
import { setupFacts } from 'configurations'
import { destroy } from 'platform/engine-module/scene-form'
import { withLength } from '../../design/film/cut'
import { anyOf } from '../../design/plan/brief/briefText'
import { numberFrom, numberWords } from '../../design/plan/brief/numbersIn'
import type { DesignPlan, Sound } from '../../design/plan/DesignPlan'
import { fixedPages, mostPages, pageName } from '../../design/plan/format/planPages'
import { secondsIn, secondsSaid, soundsIn } from '../../design/plan/planFromMessage'
import { notesWords } from '../../design/plan/texts/speakerNotes'
import { pagesIn } from '../../design/scene/OpenScene'
import type { Reader } from './Edit'
import { unquoted } from './found'
import { pageMeant, pageWords } from './pageMeant'
import { isAll } from './parts'
import { withGroups } from './words'

/** Wishes about pages, and about the length and the sounds of a film. */

const adding = new RegExp(
  `^(?:(?:add|insert|make|create|give me|i need|füge?|ergänze?|mach|noch) )?(?:(an?other|one more|an?|a new|a (?:last|final|closing|further)|eine?|noch eine?|eine (?:weitere|neue|letzte)|${numberWords}|\\d{1,2})(?: more| new| extra| weitere| neue)? )(?:(thank[ -]?you|closing|agenda|summary|contact|team|pricing|faq|danke) )?${pageWords}(?: (?:about|on|with|called|titled|named|headed|for|über|mit|zu|namens)(?: (?:the |a )?(?:title|headline|dem titel|der überschrift))? (.+?))?(?: (after|before|nach|vor) (.+?))?(?: (?:at the end|hinzu|dazu|ein|am ende))?$`,
  'iu',
)

/** "Another slide", "a slide on competitors after traction: vans, couriers" */
/** "Another slide", "a slide on competitors after traction: vans, couriers" */
const newPages: Reader = (asked, shown) => {
  const [head, detail] = [asked.replace(/: .*$/, ''), /: (.*)$/.exec(asked)?.[1]]
  const match = adding.exec(head)
  if (!match) return undefined
  const [, many = 'a', kind, about, side, beside] = match
  const place = beside ? pageMeant(beside, shown) : undefined
  if (beside && place === undefined) return undefined
  const count = Number.isNaN(numberFrom(many)) ? 1 : numberFrom(many)
  const title = about ?? kind
  const heading = title && capitalized(unquoted(title.replace(/^(?:the|our|den|die|das) /i, '')))
  const rows = detail ? detail.split(/, /).map((row) => capitalized(row.trim())) : []
  return {
    plan: (plan) => {
      const more = withPages(plan, count, heading, rows)
      if (place === undefined || more === plan) return more
      const order = more.pages.map((_, index) => index)
      order.splice(place + (/^(?:after|nach)$/i.test(side) ? 1 : 0), 0, ...order.splice(-count))
      return reordered(more, order)
    },
    ...(shown.plan.setup === 'store-listing' && { redraws: picturesMissing }),
    failed: { en: 'This kind of design can’t have more pages.', de: 'Mehr Seiten kann dieses Design nicht haben.' },
  }
}

/** Each screenshot shows another screen. */
const picturesMissing = ({ pages, pictures }: DesignPlan): readonly number[] => {
  const last = Math.max(...pages.map(({ slot }, index) => slot ?? index))
  return Array.from({ length: Math.max(0, last + 1 - pictures.length) }, (_, index) => pictures.length + index)
}

function withPages(plan: DesignPlan, count: number, heading: string | undefined, rows: readonly string[]): DesignPlan {
  const { setup, pages, texts } = plan
  const last = pages.at(-1)
  if (!last || fixedPages.includes(setup) || setup === 'multi-resolution' || pages.length + count > mostPages)
    return plan
  const slot = Math.max(...pages.map((page, index) => page.slot ?? index)) + 1
  const added = Array.from({ length: count }, (_, index) => {
    const { slot: _last, ...page } = last
    const place = pages.length + index
    return { ...page, name: pageName(setup, place), ...(slot + index !== place && { slot: slot + index }) }
  })
  const told = heading ? [...texts.groups, { page: slot, heading, rows }] : texts.groups
  return { ...withGroups(plan, told), pages: [...pages, ...added] }
}

const removing =
  /^(?:(?:remove|delete|drop|cut|take out|get rid of|lösche?|entferne?) (.+?)|(.+?) (?:löschen|entfernen|weg|raus|can go|kann weg)|(?:only|just|nur) (?:the |die )?(front|vorderseite))$/iu

const pageGone: Reader = (asked, shown) => {
  const [, one, other, front] = removing.exec(asked) ?? []
  const said = one ?? other
  const isAboutPage = front || (said && new RegExp(`(?<!\\p{L})${pageWords}|one(?!\\p{L})`, 'iu').test(said))
  const place = front ? 1 : isAboutPage && said ? pageMeant(said, shown) : undefined
  if (place === undefined) return undefined
  return {
    scene: (open) => {
      const pages = pagesIn(open)
      if (pages.length > 1 && pages[place]) destroy(open.blocks, pages[place])
    },
    failed: { en: 'It is the only page.', de: 'Es ist die einzige Seite.' },
  }
}

const swapping =
  /^(?:swap|switch|tausche?|vertausche?) (.+?) (?:and|with|und|mit) (.+?)$|^(.+?) und (.+?) (?:ver)?tauschen$/iu
const moving = /^(?:move|put|schiebe?|setze?) (.+?) (before|after|vor|nach|hinter) (.+?)$/iu

/** "Swap slides 3 and 4", "move the team slide before the market slide": what they say changes places. */
const pagesMoved: Reader = (asked, shown) => {
  const { plan } = shown
  const count = plan.pages.length
  const swap = swapping.exec(asked)
  const move = moving.exec(asked)
  const plural = /(?:slides|cards|pages|screenshots|captions|folien|seiten|karten)/i
  const at = (said: string | undefined) =>
    said
      ? pageMeant(
          said.replace(
            /^(?:the )?(?:slides|cards|pages|screenshots|captions|folien|seiten|karten?|folie|seite) (?=\d)/i,
            '',
          ),
          shown,
        )
      : undefined
  const order = Array.from({ length: count }, (_, index) => index)
  if (swap) {
    const [one, other] = [at(swap[1] ?? swap[3]), at(swap[2] ?? swap[4])]
    if (one === undefined || other === undefined || count < 3) return undefined
    order[one] = other
    order[other] = one
  } else if (move) {
    const [from, to] = [at(move[1]), at(move[3])]
    if (from === undefined || to === undefined || plural.test(move[1])) return undefined
    order.splice(from, 1)
    order.splice(order.indexOf(to) + (/^(?:after|nach|hinter)$/i.test(move[2]) ? 1 : 0), 0, from)
  } else return undefined
  if (order[0] !== 0)
    return {
      said: {
        en: 'The first page is the cover and stays where it is. In the editor you can drag pages into any order.',
        de: 'Die erste Seite ist die Titelseite und bleibt vorn. Im Editor lassen sich Seiten beliebig verschieben.',
      },
    }
  return {
    plan: (before) => reordered(before, order),
    failed: { en: 'They stand in that order already.', de: 'Sie stehen schon so.' },
  }
}

/** Texts go to the page that has their place by now. */
function reordered(plan: DesignPlan, order: readonly number[]): DesignPlan {
  const slots = plan.pages.map((page, index) => page.slot ?? index)
  const next = new Map(order.map((was, now) => [slots[was], slots[now]]))
  return withGroups(
    plan,
    plan.texts.groups.map((group) => ({ ...group, page: next.get(group.page) ?? group.page })),
  )
}

const filmWords = anyOf(
  'film|video|reel|clip|story|teaser|spot|long|last|take|takes|seconds?|secs?|sec|s|sekunden?|lang|dauern|nur|instead|should|could|can|soll|auf|kürzen|shorten|about|around',
  'giu',
)

/** A film gets longer or shorter with all that happens in it. */
const filmLength: Reader = (asked, { plan }) => {
  const length = new RegExp(secondsSaid.source, 'giu')
  if (asked.search(length) < 0 || !isAll(asked, length, filmWords)) return undefined
  if (setupFacts[plan.setup].kind !== 'film')
    return { said: { en: 'Only films have a length.', de: 'Eine Länge haben nur Filme.' } }
  const seconds = secondsIn(asked)
  return {
    plan: (before) => withLength(before, seconds),
    failed: { en: `The film takes ${seconds} seconds already.`, de: `Der Film dauert schon ${seconds} Sekunden.` },
  }
}

const soundWords = anyOf(
  'voice(?:-?overs?)?|spoken|narrat\\p{L}+|stimme|sprecher\\p{L}*|music|soundtrack|song|musik|melodie|sound effects?|sounds?|geräusche?|töne|add|put|under|it|with|film|video|dazu|hinzu|unter|füge|nimm|need|want',
  'giu',
)

const sounds: Reader = (asked, { plan }) => {
  const wanted = soundsIn(asked)
  if (wanted.length === 0 || !isAll(asked, soundWords)) return undefined
  if (setupFacts[plan.setup].kind !== 'film')
    return { said: { en: 'Only films can be heard.', de: 'Zu hören gibt es nur in Filmen etwas.' } }
  return {
    plan: (before) => ({ ...before, sounds: [...new Set<Sound>([...(before.sounds ?? []), ...wanted])] }),
    failed: { en: 'The film has that already.', de: 'Das hat der Film schon.' },
  }
}

/** "Add speaker notes", "remove the notes" */
const speakerNotes: Reader = (asked, { plan }) => {
  const notes = new RegExp(`${notesWords.source}|(?<!\\p{L})(?:notes|notizen)(?!\\p{L})`, 'giu')
  if (
    asked.search(notes) < 0 ||
    !isAll(asked, notes, anyOf('add|remove|delete|without|no|speaker|speakers|füge|hinzu|entferne?|ohne|write', 'giu'))
  )
    return undefined
  if (plan.setup !== 'slide-deck')
    return { said: { en: 'Only slides have speaker notes.', de: 'Notizen gibt es nur zu Folien.' } }
  const isGone = /(?<!\p{L})(?:remove|delete|without|no|entferne?|ohne)(?!\p{L})/iu.test(asked)
  return {
    plan: (before) => ({ ...before, hasNotes: !isGone }),
    failed: { en: 'There was nothing to change about the notes.', de: 'An den Notizen gab es nichts zu ändern.' },
  }
}

export const pageReaders: readonly Reader[] = [pageGone, pagesMoved, newPages, speakerNotes, filmLength, sounds]
