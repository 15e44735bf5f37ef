/*
 * Reads requests about the length and the sounds of a film. A single text that has to stay longer
 * is tried first and becomes a change to the scene; what concerns the whole film becomes a change
 * to the plan, from a named length, a factor or sounds. Designs that aren't films get a refusal if
 * a length or a sound was named.
 */
import { setupFacts } from 'configurations'
import { withLength } from '../../design/film/cut'
import { picturesToCome } from '../../design/film/withClips'
import { soundsIn } from '../../design/plan/format/formatOf'
import { giveTime } from '../../design/scene/giveTime'
import { pagesIn } from '../../design/scene/OpenScene'
import { mostSeconds, secondsIn, secondsSaid, usualSeconds } from '../../design/values/secondsIn'
import type { Edit, Reader, Shown } from './Edit'
import { meaningIn } from './grammar'
import { partMeant } from './meant'
import { designItself, fillers, wherever } from './vocabulary'

/**
 * Only the pattern is taken over, with flags of its own. `search` ignores `lastIndex`, so the g
 * flag does no harm below.
 */
const length = new RegExp(secondsSaid.source, 'giu')
/** How many times as long a film is to be. */
const lengths = [
  [wherever('half as long', 'halb so lang'), 0.5],
  [wherever('twice as long', 'doppelt so lang'), 2],
  [
    wherever(
      'longer, slower, calmer(?! colou?rs), too short, too fast',
      'länger, langsamer, ruhiger, zu kurz, zu schnell',
    ),
    1.5,
  ],
  [wherever('shorter, faster, too long, too slow', 'kürzer, schneller, zu lang, zu langsam'), 0.7],
] as const

const staying = wherever(
  'stays?, staying, needs?, last text, on screen, seen, shown, visible, longer, more time',
  'stehen, bleiben, bleibt, muss, sollte?, zu sehen, eingeblendet, sichtbar, länger, mehr zeit',
)
/** "The date has to stay longer": the other texts of a film make room for it. */
function staysLonger(asked: string, shown: Shown): Edit | undefined {
  const thing = asked.replace(staying, ' ').replace(designItself, ' ').replace(fillers, ' ').trim()
  // "Last text longer" leaves no thing once the words for staying are gone, so the last row of the
  // design is meant.
  const isMeant = /longer|länger|more time|mehr zeit/i.test(asked)
    ? partMeant(thing || (/last|letzte/i.test(asked) ? quotedLast(shown) : ''), shown)
    : undefined
  return (
    isMeant && {
      scene: (open) => {
        for (const page of pagesIn(open)) giveTime(open, page, isMeant)
      },
    }
  )
}

const quotedLast = ({ rows }: Shown): string => `“${rows.at(-1)?.text}”`

/** "20 seconds", "a bit longer", "add music": what belongs to a film as a whole. All that happens in it gets longer or shorter with it. */
export const film: Reader = ({ text: asked, about = '' }, shown) => {
  const { plan } = shown
  const isFilm = setupFacts[plan.setup].kind === 'film'
  // Has to come before the factors: "longer" is among them too, and would stretch the whole film
  // when only the date was meant.
  const stays = isFilm ? staysLonger(`${about} ${asked}`, shown) : undefined
  if (stays) return stays
  const factor = isFilm ? meaningIn(lengths, asked) : undefined
  // The plan holds seconds per page, while people speak of the whole film.
  const now = plan.pages.length * (plan.seconds ?? usualSeconds)
  // A named length wins over a factor. Four pages of 5 seconds make 20, so "longer" gives 30 and
  // "shorter" 14.
  const seconds =
    asked.search(length) >= 0 ? secondsIn(asked) : factor && Math.min(mostSeconds, Math.round(now * factor))
  const sounds = soundsIn(asked)
  if (!seconds && sounds.length === 0) return undefined
  if (!isFilm) return { failed: { en: 'Only films have a length and sounds.', de: 'Länge und Töne haben nur Filme.' } }
  return {
    plan: (before) => {
      // Sounds add to those already there, and the set drops duplicates.
      const heard = [...new Set([...(before.sounds ?? []), ...sounds])]
      const next = heard.length > 0 ? { ...before, sounds: heard } : before
      return seconds ? withLength(next, seconds) : next
    },
    ...(seconds && { redraws: picturesToCome }),
  }
}
